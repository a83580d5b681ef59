namespace Festoria;

// Iced tea.
public class SazeracItem : FoodItem;
public class SazeracDishHandler : GlassRow;
public class SazeracDish : Glass;
public class SazeracDispenser : DrinkMachine<SazeracDishHandler, SazeracDish, SazeracItem>;
