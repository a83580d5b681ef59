namespace Festoria;

// Two dishes of each restaurant in Canada, in the order in which they open.

public class FriedEggsWithToastTutorial() : RecipeTutorial<RawFriedEggsWithToast>("Fried Eggs with Toast");
public class BlueberryGruntTutorial() : RecipeTutorial<RawBlueberryGrunt>("a Blueberry Grunt");

public class GlazedSalmonTutorial() : RecipeTutorial<RawGlazedSalmon>("Glazed Salmon");
public class SplitPeaSoupTutorial() : RecipeTutorial<RawSplitPeaSoup>("Split Pea Soup");

public class MapleGlasedHamTutorial() : RecipeTutorial<RawMapleGlasedHam>("Maple Glazed Ham");
public class ChowderTutorial() : RecipeTutorial<RawChowder>("Chowder");
