namespace ClientCore;

/// <summary>How the captions of tabs look: brown on the paper of the chosen one, bright on the wood of the others.</summary>
public static class TabCaptions
{
    private static readonly Color Wood = Color.Parse("7A3E12"), Bright = Color.Parse("FFFDDF");

    public static void Choose(IReadOnlyList<Label> captions, int chosen)
    {
        for (int i = 0; i < captions.Count; i++)
            (captions[i].Color, captions[i].Outline) = i == chosen ? (Wood, Color.Clear) : (Bright, Wood);
    }
}
