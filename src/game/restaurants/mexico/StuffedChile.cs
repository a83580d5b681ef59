namespace Festoria;

// Stuffed chiles need no cooking: then walnut cream, and pomegranate on it.
public class RawNachos : FoodItem;
public class GreenChutney : Ingredient; // walnut cream
public class WhiteChutney : Ingredient; // pomegranate

public class RawNachosContainer() : PlateBaseContainer<RawNachos, NachosServingPlate>("FoodCommonTap");
public class GreenChutneyContainer() : ToppingContainer<GreenChutney, NachosServingPlate>("AddSauce");
public class WhiteChutneyContainer() : ToppingContainer<WhiteChutney, NachosServingPlate>("AddSauce");

public class NachosServingPlate : ServingPlate;
