namespace ContentBuilder.Sounds;

/// <summary>One line of a recipe: who plays, and what.</summary>
/// <param name="Inherited">It came with the section that this one is like, and gives way to a line of its own.</param>
public sealed record Part(Instrument Instrument, List<string> Words, int Line, bool Inherited = false);

/// <summary>A stretch of music: chords in bars and the parts over them. An effect is one section without chords.</summary>
public sealed class Section(IEnumerable<Part> parts)
{
    public List<Part> Parts { get; } = [.. parts];
    public string[] Chords { get; set; } = [];
}
