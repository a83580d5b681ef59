namespace Festoria;

// The dishes of Mexico's lunch and dinner, in the order in which they open.

public class EnchiladasTutorial() : RecipeTutorial<RawEnchiladas>("Cheese Enchiladas", new Say("Wonderful! The lunch restaurant is yours!"));
public class EnchiladasMoleTutorial() : RecipeTutorial<EnchiladasMole>("Mole Enchiladas");
public class EnchiladasMoleBeansTutorial() : RecipeTutorial<EnchiladasBeans>("Enchiladas with Beans");
public class EmpandasTutorial() : RecipeTutorial<RawEmpandas>("an Empanada");
public class EmpandasRedTutorial() : RecipeTutorial<EmpandasRedChutney>("a Salsa Empanada");
public class LunchSoupTutorial() : RecipeTutorial<RawSoup>("Pozole");
public class LunchSoupRadishTutorial() : RecipeTutorial<SoupRadish>("Radish Pozole");
public class LunchSoupRadishAvacodaTutorial() : RecipeTutorial<SoupAvacoda>("Avocado Pozole");

public class PlainTacosTutorial() : RecipeTutorial<Taco>("a Beef Taco", new Say("Well done, chef! The dinner restaurant is yours!"));
public class PlainTacosVegetableTutorial() : RecipeTutorial<TacoTomato>("a Salad Taco");
public class PlainTacosVegetableChutneyTutorial() : RecipeTutorial<Chutney>("a Spicy Salad Taco");
public class NachosTutorial() : RecipeTutorial<RawNachos>("a Stuffed Chile");
public class NachosGreenChutneyTutorial() : RecipeTutorial<GreenChutney>("a Chile with Walnut Cream");
public class NachosYellowChutneyTutorial() : RecipeTutorial<WhiteChutney>("a Chile en Nogada");
public class FlanTutorial() : RecipeTutorial<Flan>("a Flan");
public class FlanStrawberryTutorial() : RecipeTutorial<StrawberryFlan>("a Strawberry Flan");
public class SoupMeatBallTutorial() : RecipeTutorial<RawMeatBallSoup>("Meatball Soup");
public class SoupMeatBallRiceTutorial() : RecipeTutorial<SoupRice>("Meatball Rice Soup");
public class SoupMeatBallRiceVegetableTutorial() : RecipeTutorial<MeatballSoupAvocado>("Meatball Avocado Soup");
