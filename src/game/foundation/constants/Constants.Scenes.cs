namespace Festoria;

public static partial class Constants
{
    // Scenes
    public const string
        SPLASHSCENE = "SplashScene",
        INITIALSCENE = "InitialScene",
        MAINSCREEN = "MainScreen",
        LEVELSCENE = "LevelScreen",
        GAMEPLAYSCENE = "GamePlay";

    // Layers of the kitchens
    public const string
        BACKGROUND = "Background",
        CUSTOMER = "customer",
        TABLEBOTTOM = "TableBottom",
        CONTAINERFOOD = "ContainerFood",
        TABLETOP = "TableTop",
        CUSTOMERPANELUI = "CustomerPanelUI",
        CUSTOMERFOOD = "CustomerFood",
        FOODOFTABLE1 = "FoodOfTable1",
        FOODOFTABLE2 = "FoodOfTable2",
        FOODOFTABLE3 = "FoodOfTable3",
        CONTAINERFOOD1 = "ContainerFood1",
        FOODANIMATION = "FoodAnimation",
        POPUPLAYER = "Pop-up Layer",
        TOOLTIMER = "ToolTimer";
}
