namespace Host;

/// <summary>Arabic letters join their neighbours, and look different where they do.</summary>
public static class Arabic
{
    private const char First = '\u0621', Kashida = '\u0640', Lam = '\u0644', Alef = '\u0627', Joined = '\u200D';
    private const int FirstForm = 0xFE80;

    /// <summary>
    /// How many forms each letter has from the first on: alone, joined to the one before, to the one after, to both.
    /// </summary>
    private const string Forms = "12222424244444222244444444000000" + "4444444224";

    /// <summary>The character that shows a letter as it stands in its word.</summary>
    public static int Shape(ReadOnlySpan<char> text, int i)
    {
        char letter = text[i], before = Next(text, i, -1), after = Next(text, i, 1);
        (int first, int count) = FormsOf(letter);
        if (count == 0) return letter;
        bool joinsBefore = count > 1 && FormsOf(before).Count == 4, joinsAfter = count == 4 && FormsOf(after).Count > 1;
        if (before == Lam && LamAndAlef(letter) > 0) return Joined;
        if (letter == Lam && LamAndAlef(after) is > 0 and var both) return both + (joinsBefore ? 1 : 0);
        return first + (joinsBefore ? 1 : 0) + (joinsAfter ? 2 : 0);
    }

    /// <summary>These two share one sign.</summary>
    private static int LamAndAlef(char alef) =>
        alef switch { '\u0622' => 0xFEF5, '\u0623' => 0xFEF7, '\u0625' => 0xFEF9, Alef => 0xFEFB, _ => 0 };

    private static (int First, int Count) FormsOf(char letter)
    {
        switch (letter)
        {
            case Kashida: return (0, 4);
            case '\u067E': return (0xFB56, 4);
            case '\u0686': return (0xFB7A, 4);
            case '\u0698': return (0xFB8A, 2);
            case '\u06A9': return (0xFB8E, 4);
            case '\u06AF': return (0xFB92, 4);
            case '\u06CC': return (0xFBFC, 4);
        }
        int number = letter - First;
        if (number < 0 || number >= Forms.Length) return default;
        int first = FirstForm;
        foreach (char count in Forms.AsSpan(0, number)) first += count - '0';
        return (first, Forms[number] - '0');
    }

    /// <summary>The letter beside another one; the signs for short vowels don't part them.</summary>
    private static char Next(ReadOnlySpan<char> text, int i, int step)
    {
        do i += step;
        while (i >= 0 && i < text.Length && text[i] is >= '\u064B' and <= '\u065F' or '\u0670');
        return i >= 0 && i < text.Length ? text[i] : ' ';
    }
}
