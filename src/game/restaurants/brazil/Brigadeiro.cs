namespace Festoria;

// Brigadeiros, chocolate truffles: need no cooking.
public class RawBrigadeiro : FoodItem;
public class RawBrigadeiroContainer() : PlateBaseContainer<RawBrigadeiro, BrigadeiroServingPlate>("FoodCommonTap");
public class BrigadeiroServingPlate : ServingPlate;
