using Festoria.Engine;

namespace Festoria;

/// <summary>What the small pleasures of the day are. It ends with the first of them.</summary>
public class HappinessTutorial() : Tutorial(
    new Say("We want you to be happy outside the kitchen, too!"),
    new Say("There are coins for every little joy!", "reward"),
    new Press("Start", "Pick the one you like!") { On = "cards" });
