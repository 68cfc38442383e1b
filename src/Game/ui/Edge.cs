namespace ClientCore;

/// <summary>
/// The line round letters is the dark tone of what they stand on. Layouts take theirs from `styles.xml`; these are for
/// labels whose ground changes.
/// </summary>
public static class Edge
{
    public static readonly Color
        Red = Color.Parse("9A0A2A"), Green = Color.Parse("1F7014"), Blue = Color.Parse("153C98"), Orange = Color.Parse("B34700"),
        Honey = Color.Parse("B25C00"), Pink = Color.Parse("A8175E"), Teal = Color.Parse("0D6470"),
        Purple = Color.Parse("56118F"), Gem = Color.Parse("5B1A8E"), Wood = Color.Parse("6B3510"),
        Sand = Color.Parse("94703E"), Grey = Color.Parse("4F4F4F");
}
