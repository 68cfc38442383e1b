using System.Numerics;

namespace Host;

// How the text finds room: its size, its lines, and where in them each letter stands.
public sealed partial class Label
{
    private const float SmallestFit = 8, SmallestCut = 18, SmallestShare = 0.6f;
    private const string Ellipsis = "...";

    /// <summary>Width and height of the text as it stands, in design units.</summary>
    public Vector2 TextSize
    {
        get
        {
            float size = Arrange();
            return new Vector2(_layout.Width, _layout.Lines.Count * LineHeight) * size;
        }
    }

    /// <summary>Where a place in the text is: the middle of the line between the letters before and after it.</summary>
    public Vector2 PlaceOf(int place)
    {
        float size = Arrange();
        TextLayout.Letter? before = null, after = null;
        foreach (TextLayout.Letter letter in _layout.Letters)
            if (letter.Place < place) before = letter.Place > (before?.Place ?? -1) ? letter : before;
            else after = letter.Place < (after?.Place ?? int.MaxValue) ? letter : after;
        (float x, int line) = (after, before) switch
        {
            ({ } next, _) => (next.Back ? next.X + next.Glyph.Advance : next.X, next.Line),
            (_, { } last) => (last.Back ? last.X : last.X + last.Glyph.Advance, last.Line),
            _ => (0, 0),
        };
        return new Vector2(Left(line, size) + x * size, Middle(line, size));
    }

    /// <summary>Places the letters if something has changed; gives the size at which they are drawn.</summary>
    private float Arrange()
    {
        Vector2 room = Rect.Extent;
        if (_room == room) return _size;
        _room = room;
        _size = Math.Max(1, FontSize);
        float height = room.Y > 0 ? room.Y : LineHeight * _size + 0.01f;
        string shown = _text;
        Break();
        float smallest = Cut ? Math.Max(SmallestCut, FontSize * SmallestShare) : SmallestFit;
        while ((Fit || Cut) && _size > smallest && IsTooLarge())
        {
            _size--;
            Break();
        }
        if (Cut && IsTooLarge()) Shorten();
        if (_layout.Lines.Count > 1 && room.X > 0) _layout.Set(shown, room.X / _size, Plain, Align);
        return _size;

        void Break() => _layout.Set(shown, room.X > 0 ? room.X / _size : float.PositiveInfinity, Plain);
        bool IsTooLarge() => (room.X > 0 && _layout.Width * _size > room.X) || _layout.Lines.Count * LineHeight * _size > height;

        void Shorten()
        {
            string longest = Ellipsis;
            for (int end = Signs.After(_text, 0); end < _text.Length; end = Signs.After(_text, end))
            {
                shown = string.Concat(_text.AsSpan(0, end).TrimEnd(), Ellipsis);
                Break();
                if (IsTooLarge()) break;
                longest = shown;
            }
            shown = longest;
            Break();
        }
    }
}
