using System.Runtime.InteropServices;

namespace Host;

internal sealed partial class TextLayout
{
    /// <summary>Hebrew and Arabic are read from the right to the left.</summary>
    private static bool RunsBack(char c) =>
        c is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC';

    /// <summary>Turns what is read from the right, in a line that begins with a letter.</summary>
    private void Turn(ReadOnlySpan<char> line, int first)
    {
        Span<Letter> letters = CollectionsMarshal.AsSpan(Letters)[first..];
        int start = letters[0].Place;
        bool whole = Towards(line, 0, 1) ?? false;
        foreach (ref Letter letter in letters)
        {
            int at = letter.Place - start;
            // A sign between two words runs with them, or with the whole line where they differ.
            bool? before = Towards(line, at, -1), after = Towards(line, at, 1);
            letter = letter with { Back = before == after ? before ?? whole : whole };
        }
        if (whole) letters.Reverse();
        for (int i = 0, end; i < letters.Length; i = end)
        {
            for (end = i + 1; end < letters.Length && letters[end].Back == letters[i].Back;) end++;
            if (letters[i].Back != whole) letters[i..end].Reverse();
        }
        float x = 0;
        foreach (ref Letter letter in letters)
        {
            letter = letter with { X = x };
            x += letter.Glyph.Advance;
        }
    }

    /// <summary>Whether the next letter or digit, from a place on, runs back; none where there is none.</summary>
    private static bool? Towards(ReadOnlySpan<char> line, int at, int step)
    {
        for (; at >= 0 && at < line.Length; at += step)
            if (RunsBack(line[at])) return true;
            else if (char.IsLetterOrDigit(line[at])) return false;
        return null;
    }
}
