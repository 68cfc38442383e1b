using System.Globalization;

namespace Host;

/// <summary>
/// Steps through a text by what a reader takes for one sign: an emoji or an accented letter may be several characters.
/// </summary>
internal static class Signs
{
    /// <summary>The writings of India and its neighbours: their vowels may stand before, above or round a letter.</summary>
    public static bool IsShaped(char c) => c is >= '\u0900' and <= '\u0DFF' or >= '\u1000' and <= '\u109F' or >= '\u1780' and <= '\u17FF';

    public static bool AnyShaped(string text)
    {
        foreach (char c in text)
            if (IsShaped(c)) return true;
        return false;
    }

    /// <summary>Whether the letter before a place has no vowel, and is written as one with that behind it.</summary>
    public static bool Binds(string text, int place)
    {
        if (!IsShaped(text[place])) return false;
        char last = text[place - 1] == '\u200D' && place > 1 ? text[place - 2] : text[place - 1];
        return last is >= '\u0900' and < '\u0D80' ? (last & 0x7F) == 0x4D : last is '\u0DCA' or '\u1039' or '\u17D2';
    }

    public static int After(string text, int place) => place + StringInfo.GetNextTextElementLength(text.AsSpan(place));

    public static int Before(string text, int place)
    {
        int start = 0;
        for (int next = 0; next < place; next = After(text, next)) start = next;
        return start;
    }
}
