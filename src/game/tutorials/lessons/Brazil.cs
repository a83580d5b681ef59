namespace Festoria;

// Two dishes of each restaurant in Brazil, in the order in which they open.

public class TapiocaCrepesTutorial() : RecipeTutorial<RawTapiocaCrepes>("a Tapioca Crepe");
public class CuscuzTutorial() : RecipeTutorial<RawCuscuz>("Cuscuz");

public class BrazilianBarbecueTutorial() : RecipeTutorial<RawBarbecueStick>("Brazilian Barbecue");
public class SteakandEggsTutorial() : RecipeTutorial<RawSteakandEggs>("Steak and Eggs");

public class MoquecaTutorial() : RecipeTutorial<RawMoqueca>("Moqueca");
public class TutuDeFeijaoTutorial() : RecipeTutorial<RawTutuDeFeijao>("Tutu de Feijão");
