using System.Globalization;

namespace Host;

/// <summary>
/// Steps through a text by what a reader takes for one sign: an emoji or an accented letter may be several characters.
/// </summary>
internal static class Signs
{
    public static int After(string text, int place) => place + StringInfo.GetNextTextElementLength(text.AsSpan(place));

    public static int Before(string text, int place)
    {
        int start = 0;
        for (int next = 0; next < place; next = After(text, next)) start = next;
        return start;
    }
}
