using Festoria.Engine;

namespace Festoria;

/// <summary>Finds a figure for each new guest: nobody is there twice, and who just left does not come back at once.</summary>
public sealed class CustomerCharacterCallHandler(Node room)
{
    private readonly List<Character> free = [];

    /// <summary>Takes in all who come to the player's restaurants.</summary>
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
        var character = free[room.World!.Random.Next(Math.Max(1, free.Count - 1))]; // the last is the one who left last
        free.Remove(character);
        return (CustomerCharacter)room.World.Pool.Take(PathOf(character), room)!;
    }

    public void RemoveFromUsedList(CustomerCharacter character) => free.Add(character.character);

    private static string PathOf(Character character) => "guest/" + character.customerName;
}
