using System.Text;

namespace Festoria.Social;

/// <summary>
/// Finds teams by any part of their names. Each name stands in a table of its own from each of its letters on:
/// so a search looks at one place of an index, however many teams there are.
/// There it is spelt in hexadecimal digits, which have the same order in every database.
/// </summary>
internal static class TeamNames
{
    /// <summary>All that begins with a part stands between these two; nothing does for an empty one.</summary>
    public static (string From, string To) PlaceOf(string part) => Spell(part) is not "" and var start ? (start, start + "g") : ("", "");

    private static string Spell(string name) => Convert.ToHexStringLower(Encoding.UTF8.GetBytes(name));

    /// <param name="name">As it is searched for.</param>
    public static void Write(Store.Session db, string team, string name)
    {
        Delete(db, team);
        Add(db, team, name);
    }

    private static void Add(Store.Session db, string team, string name) => db.Run($"""
        insert into names (part, team) with recursive parts (part) as (select {Spell(name)} union select substr(part, 3) from parts where length(part) > 2)
        select part, {team} from parts where part <> '' on conflict do nothing
        """);

    public static void Delete(Store.Session db, string team) => db.Run($"delete from names where team = {team}");

    /// <summary>Adds the teams of a database that was made before there was this table.</summary>
    public static void Complete(Store store)
    {
        if (store.Read(Missing).Count == 0) return;
        store.Write(static db =>
        {
            foreach (var (team, name) in Missing(db)) Add(db, team, name);
            return 0;
        });

        static List<(string Team, string Name)> Missing(Store.Session db) =>
            db.All($"select id, sought from teams where sought <> '' and not exists (select 1 from names where team = teams.id)",
                static row => (row.GetString(0), row.GetString(1)));
    }
}
