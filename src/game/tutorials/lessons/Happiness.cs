using Festoria.Engine;

namespace Festoria;

/// <summary>What the small pleasures of the day are. It ends with the first of them.</summary>
public class HappinessTutorial() : Tutorial(
    new Say("We want you to be happy outside the kitchen, too!"),
    new Say("There are coins for every little joy!", "reward"),
    new Press("Start", "Pick the one you like!") { On = "cards" });

/// <summary>What invitations are for. It ends with the first guest who is won over.</summary>
public class FirstGuestTutorial() : Tutorial(
    new Press("Gifts", "You can invite a special guest now!"),
    new Press("Guests") { LeadsTo = "Invite" },
    new Press("Invite"));
