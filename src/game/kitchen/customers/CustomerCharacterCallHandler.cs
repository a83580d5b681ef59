using Festoria.Engine;

namespace Festoria;

/// <summary>Chooses the figure of each new guest. No figure is in the room twice, and the one that has just left does not come back at once.</summary>
public sealed class CustomerCharacterCallHandler(Node room)
{
    /// <summary>The guests who have no seat. The one who left last stands at the end.</summary>
    private readonly List<Character> free = [];
    private readonly Dictionary<Character, CustomerCharacter> figures = [];

    /// <summary>Takes in all guests who come to the player's restaurants.</summary>
    public void AllUsedCharacter()
    {
        free.Clear();
        foreach (var character in CharacterManger.instance.activeCharacter)
        {
            room.World!.Templates.Define(PathOf(character), () => new CustomerCharacter(character));
            free.Add(character);
        }
    }

    public CustomerCharacter GetRandomCharacter()
    {
        var gone = free.FindAll(one => !figures.TryGetValue(one, out var figure) || !figure.Node.IsActive); // others still walk out
        var character = gone.Count > 0 ? gone[room.World!.Random.Next(Math.Max(1, gone.Count - 1))] : free[0];
        free.Remove(character);
        return figures[character] = (CustomerCharacter)room.World!.Pool.Take(PathOf(character), room)!;
    }

    public void RemoveFromUsedList(CustomerCharacter character) => free.Add(character.character);

    private static string PathOf(Character character) => "guest/" + character.customerName;
}
