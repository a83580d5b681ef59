namespace Festoria;

// Boerewors, a sausage with maize, rocket and tomato gravy.
public class RawBoereworsSausage : FoodItem;
public class BoereworsSausagePap : Ingredient;
public class BoereworsSausageTomatoGravy : Ingredient;
public class BoereworsSausageArugula : Ingredient;

public class RawBoereworsSausageContainer : RawContainer<RawBoereworsSausage, BoereworsSausageStave>;
public class BoereworsSausagePapContainer() : ToppingContainer<BoereworsSausagePap, BoereworsSausageServingPlate>("Ingredients");
public class BoereworsSausageTomatoGravyContainer : ToppingContainer<BoereworsSausageTomatoGravy, BoereworsSausageServingPlate>;
public class BoereworsSausageArugulaContainer() : ToppingContainer<BoereworsSausageArugula, BoereworsSausageServingPlate>("Ingredients");

public class BoereworsSausageStave() : CookingStation<BoereworsSausageStaveZiderazToolFX, BoereworsSausageServingPlate>(new() { CookSound = "PizzaFryer" });
public class BoereworsSausageStaveZiderazToolFX : StationEffects;
public class BoereworsSausageServingPlate : ServingPlate;
