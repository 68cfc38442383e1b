using System.Globalization;
using System.Text;

namespace Host;

// Emoji of several characters, which one picture stands for.
internal sealed partial class TextLayout
{
    private const char Joiner = '\u200D';

    // Where the text has such a sign, what its first character stands for; the others are not seen.
    private readonly Dictionary<int, int> _joined = [];

    private void FindJoined(string text)
    {
        _joined.Clear();
        // Flags and colours of skin begin with the same half.
        if (text.AsSpan().IndexOfAny(Joiner, '\uD83C') < 0 && !Signs.AnyShaped(text)) return;
        for (int start = 0, next; start < text.Length; start = next)
        {
            next = Signs.After(text, start);
            while (next < text.Length && Signs.Binds(text, next)) next = Signs.After(text, next);
            if (next - start < 2 || !Rune.TryGetRuneAt(text, start, out Rune first)
                || (!Signs.IsShaped(text[start]) && Rune.GetUnicodeCategory(first) != UnicodeCategory.OtherSymbol)
                || Fonts.Join(text[start..next]) is not { } number) continue;
            _joined.Add(start, number);
            for (int i = start + 1; i < next; i++) _joined.Add(i, Joiner);
        }
    }
}
