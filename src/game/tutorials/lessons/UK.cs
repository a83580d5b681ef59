namespace Festoria;

// The dishes of the United Kingdom, from breakfast to dinner, in the order in which they open.

public class BritishFullBreakfastTutorial() : RecipeTutorial<RawEggs>("Fried Eggs");
public class PorridgeTutorial() : RecipeTutorial<RawPorridge>("Porridge");

public class FishChipsTutorial() : RecipeTutorial<RawFish>("Crispy Fish");

public class SteakPieTutorial() : RecipeTutorial<RawSteakKidneyPie>("a Steak and Kidney Pie");
public class RoastLambTutorial() : RecipeTutorial<RawLamb>("Roast Lamb");
