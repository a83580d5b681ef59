namespace ArtKit;

/// <summary>A fault in a source, told in the form that build tools and editors make a link of.</summary>
public sealed class SourceException(string place, Exception cause) : Exception($"{place}: error ART: {cause.Message}", cause);
