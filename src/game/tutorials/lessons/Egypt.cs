namespace Festoria;

// The dishes of Egypt, from breakfast to dinner, in the order in which they open.

public class FalafelTutorial() : RecipeTutorial<RawFalafel>("Falafel");
public class FulMedamesTutorial() : RecipeTutorial<PitaBread>("a Warm Pita");
public class FulMedamesBeansTutorial() : RecipeTutorial<MedamesBeans>("Ful Medames");
public class SweetTahiniTutorial() : RecipeTutorial<SweetTahini>("Tahini Rolls");

public class FishSayadiehTutorial() : RecipeTutorial<RawFishSayadiehItem>("Fish Sayadieh");
public class MolokhiaTutorial() : RecipeTutorial<RawMolokhia>("Molokhia");
public class MolokhiaChickenTutorial() : RecipeTutorial<MolokhiaChicken>("Molokhia");
public class MolokhiaRiceTutorial() : RecipeTutorial<MolokhiaRice>("Molokhia");
public class StuffedVegetableTutorial() : RecipeTutorial<StuffedVgetablesItem>("Stuffed Peppers");

public class SambousekTutorial() : RecipeTutorial<Sambousek>("Sambousek");
public class MeastTutorial() : RecipeTutorial<RawMeast>("Kofta");
public class MahshiTutorial() : RecipeTutorial<RawMahshi>("Mahshi");
