namespace Festoria.Engine;

/// <summary>Translates what the player reads. The English text is the key; where a translation is missing, it is shown itself.</summary>
public sealed class Words
{
    private IReadOnlyDictionary<string, string> translations = new Dictionary<string, string>();

    /// <summary>Goes up with each change of language, so that labels know when to translate their text again.</summary>
    public int Version { get; private set; }

    public void Speak(IReadOnlyDictionary<string, string> language) => (translations, Version) = (language, Version + 1);

    public string Translate(string term) => translations.TryGetValue(term, out var words) ? words : term;
}
