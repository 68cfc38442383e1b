namespace ClientCore;

/// <summary>
/// A sound that belongs to an animation. Layouts write "eating 127", or "eating 127 2" to hear it twice at most.
/// </summary>
public readonly record struct STR_AUDIO_ANIMATION(
    string Name, int ID, int Count = 0, int Type = STR_AUDIO_ANIMATION.Always)
{
    /// <summary>The values of <see cref="Type"/>: at every turn of the animation, or so many times each time it plays.</summary>
    public const int Always = 1, Counted = 2;

    public static STR_AUDIO_ANIMATION Read(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
    {
        [var name, var id] => new(name, int.Parse(id)),
        [var name, var id, var count] => new(name, int.Parse(id), int.Parse(count), Counted),
        _ => throw new FormatException("an animation, a sound event and perhaps a count are wanted"),
    };
}
