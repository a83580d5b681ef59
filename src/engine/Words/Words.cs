namespace Festoria.Engine;

/// <summary>The language of what the player reads. The English words are the terms; one that has no translation shows itself.</summary>
public sealed class Words
{
    private IReadOnlyDictionary<string, string> translations = new Dictionary<string, string>();

    /// <summary>Counts the changes of language, so that texts know when to look themselves up again.</summary>
    public int Version { get; private set; }

    public void Speak(IReadOnlyDictionary<string, string> language) => (translations, Version) = (language, Version + 1);

    public string Translate(string term) => translations.TryGetValue(term, out var words) ? words : term;
}
