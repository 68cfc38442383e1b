namespace ClientCore;

/// <summary>Something wrong with a level: where it stands in the file, and words that follow that place and a colon.</summary>
/// <param name="Key">The key of the file, such as "step", or a part of it, such as "target_boss.hp".</param>
/// <param name="Entry">Which entry of a list, counted from 0.</param>
public sealed record LevelFault(string Key, string Text, int Entry = 0)
{
    public override string ToString() => $"{Key}: {Text}";
}
