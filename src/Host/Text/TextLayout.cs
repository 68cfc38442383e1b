namespace Host;

/// <summary>Places the letters of a text in lines. Counts in font sizes; keeps its memory for the next text.</summary>
internal sealed partial class TextLayout
{
    private bool _plain;

    /// <param name="Place">Where it stands in the text.</param>
    /// <param name="Back">It is read from the right to the left.</param>
    public readonly record struct Letter(Glyph Glyph, float X, int Line, int Place, bool Back = false);

    public List<Letter> Letters { get; } = [];

    /// <summary>The width of each line.</summary>
    public List<float> Lines { get; } = [];

    /// <summary>Width of the widest line.</summary>
    public float Width { get; private set; }

    /// <summary>
    /// Breaks the text where a line is fuller than <paramref name="room"/>. With an alignment it breaks earlier for the looks,
    /// in no more lines: centred ones are about equally long, otherwise the last one does not hold a single word.
    /// </summary>
    public void Set(string text, float room, bool plain = false, TextAlign? align = null)
    {
        _plain = plain;
        FindJoined(text);
        Letters.Clear();
        Lines.Clear();
        Width = 0;
        int start = 0;
        while (start <= text.Length)
        {
            int paragraph = text.IndexOf('\n', start) is var at and >= 0 ? at : text.Length;
            float width = align switch
            {
                null => room,
                TextAlign.Center => Narrowest(text, start, paragraph, room),
                _ => Sociable(text, start, paragraph, room),
            };
            while (start <= paragraph)
            {
                int end = LineEnd(text, start, width, out int next);
                Add(text.AsSpan(start, end - start), start);
                start = next;
            }
        }
    }

    /// <summary>The least room in which a paragraph takes no more lines.</summary>
    private float Narrowest(string text, int start, int end, float room)
    {
        (int lines, float enough, _) = Measure(text, start, end, room);
        // A fixed space gives way before a word does, but not for the looks.
        if (lines < 2 || enough > room || text.AsSpan(start, end - start).Contains('\u00A0')) return room;
        float tooNarrow = 0;
        while (enough - tooNarrow > 0.25f)
        {
            float middle = (tooNarrow + enough) / 2;
            if (Measure(text, start, end, middle) is var (more, width, _) && more == lines && width <= middle) enough = middle;
            else tooNarrow = middle;
        }
        return enough;
    }

    /// <summary>The most room in which no word stands alone in the last line, where that takes no more lines.</summary>
    private float Sociable(string text, int start, int end, float room)
    {
        int lines = Measure(text, start, end, room).Lines;
        for (float width = room; lines > 1 && width > room / 2;)
        {
            (int more, float widest, int last) = Measure(text, start, end, width);
            // A word that is wider than the room stays so.
            if (more > lines || widest > width + 0.001f) break;
            if (text.AsSpan(last, end - last).Contains(' ')) return width;
            // Less room changes nothing until the widest line has to give a word away.
            width = widest - 0.25f;
        }
        return room;
    }

    private (int Lines, float Width, int Last) Measure(string text, int start, int end, float room)
    {
        (int lines, float widest, int begin) = (0, 0, start);
        for (; start <= end; lines++)
        {
            float x = 0;
            begin = start;
            int last = LineEnd(text, start, room, out int next);
            for (int i = start; i < last; i++)
                if (!char.IsLowSurrogate(text[i])) x += GlyphAt(text, i, i).Advance;
            widest = Math.Max(widest, x);
            start = next;
        }
        return (lines, widest, begin);
    }

    /// <summary>Where the line that begins at a place ends, and where the next one begins.</summary>
    private int LineEnd(string text, int start, float room, out int next)
    {
        float x = 0;
        int space = -1, fixedSpace = -1, between = -1;
        for (int i = start; i < text.Length; i++)
        {
            char c = text[i];
            if (c == '\n') { next = i + 1; return i; }
            if (i > start && (IsWide(c) || IsWide(text[i - 1])) && !Clings(c)) between = i;
            if (c == ' ') space = i;
            if (c == '\u00A0') fixedSpace = i;
            if (char.IsLowSurrogate(c)) continue;
            x += GlyphAt(text, i, i).Advance;
            if (x <= room + 0.001f || c is ' ' or '\u00A0') continue;
            if (space > between && space > start) { next = space + 1; return space; }
            if (between > start) { next = between; return between; }
            if (fixedSpace > start) { next = fixedSpace + 1; return fixedSpace; }
        }
        next = text.Length + 1;
        return text.Length;
    }

    private void Add(ReadOnlySpan<char> line, int start)
    {
        float x = 0;
        int first = Letters.Count;
        bool turns = false;
        for (int i = 0; i < line.Length; i++)
        {
            if (char.IsLowSurrogate(line[i])) continue;
            Glyph glyph = GlyphAt(line, i, start + i);
            Letters.Add(new Letter(glyph, x, Lines.Count, start + i));
            x += glyph.Advance;
            turns |= RunsBack(line[i]);
        }
        if (turns) Turn(line, first);
        Lines.Add(x);
        Width = Math.Max(Width, x);
    }

    /// <param name="place">Where the character stands in the whole text.</param>
    private Glyph GlyphAt(ReadOnlySpan<char> text, int i, int place) =>
        Fonts.Get(_joined.Count > 0 && _joined.TryGetValue(place, out int sign) ? sign : At(text, i), _plain);

    private static int At(ReadOnlySpan<char> text, int i) =>
        char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1])
            ? char.ConvertToUtf32(text[i], text[i + 1])
            : RunsBack(text[i]) ? Arabic.Shape(text, i) : text[i];

    /// <summary>Chinese writing may be broken between any two characters.</summary>
    private static bool IsWide(char c) => c is >= '\u2E80' and <= '\uFFEF';

    /// <summary>Signs that never begin a line.</summary>
    private static bool Clings(char c) => "，。！？、；：）》」』”’,.!?;:)".Contains(c);
}
