namespace ContentBuilder.Sounds;

/// <summary>Notes as semitones: A4 is 69, C5 is 72.</summary>
public static class Pitch
{
    /// <summary>The five notes C D E G A: the harmony of every effect.</summary>
    public static readonly int[] Five = [0, 2, 4, 7, 9];

    private static readonly Dictionary<string, int[]> Chords = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
    };

    public static double Hertz(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    /// <summary>Reads "F#4"; a note without an octave is the one nearest to <paramref name="near"/>.</summary>
    public static int Read(string text, double near)
    {
        int step = "C D EF G A B".IndexOf(text[0]), end = 1;
        if (step < 0 || text[0] == ' ') throw new FormatException($"'{text}' is not a note");
        for (; end < text.Length && text[end] is '#' or 'b'; end++)
            step += text[end] == '#' ? 1 : -1;
        if (end == text.Length) return step + 12 * (int)Math.Round((near - step) / 12);
        if (!int.TryParse(text[end..], out int octave)) throw new FormatException($"'{text}' is not a note");
        return step + 12 * (octave + 1);
    }

    /// <summary>The steps in the octave of a chord such as "Am7"; first comes its bass: the root, or E in "C/E".</summary>
    public static int[] Chord(string name)
    {
        string[] halves = name.Split('/');
        if (!Chords.TryGetValue(halves[0][1..], out int[]? steps)) throw new FormatException($"'{name}' is not a chord");
        int root = Read(name[..1], 6);
        steps = [.. steps.Select(step => (step + root) % 12)];
        return halves.Length == 1 ? steps : [Read(halves[1], 6), .. steps];
    }

    /// <summary>The number-th note of a chord at or above <paramref name="low"/>; number 0 is the bass.</summary>
    public static int Degree(int[] chord, int low, int number)
    {
        bool fits(int pitch) => number == 0 ? pitch % 12 == chord[0] : chord.Contains(pitch % 12);

        int pitch = low - 1;
        do
            for (pitch++; !fits(pitch); pitch++) { }
        while (--number > 0);
        return pitch;
    }
}
