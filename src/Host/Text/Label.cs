using System.Numerics;

namespace Host;

/// <summary>
/// A text. It is drawn in three passes over the whole of it: shadow, outline, face. Without a width of its own it stays on
/// one line, else it breaks where a line is full.
/// </summary>
public sealed class Label : Graphic
{
    /// <summary>The baseline lies so far below the middle of a line, in font sizes.</summary>
    private const float Baseline = 0.35f;

    private readonly TextLayout _layout = new();
    private string _text = "";
    private float _room = -1;

    /// <summary>Gives the caption for a row of the text table.</summary>
    public static Func<string, string> Texts { get; set; } = static id => id;

    public Label() => Touch = false;

    [Layout]
    public string Text
    {
        get => _text;
        set
        {
            value ??= "";
            if (_text == value) return;
            _text = value;
            Refresh();
        }
    }

    /// <summary>Takes the text from a row of the text table.</summary>
    [Layout]
    public string? TextId
    {
        get;
        set { field = value; if (value is not null) Text = Texts(value); }
    }

    /// <summary>The size of the letters in design units.</summary>
    [Layout("font")]
    public float FontSize
    {
        get;
        set { if (field != value) { field = value; Refresh(); } }
    } = 26;

    /// <summary>Colours of the face from top to bottom, multiplied with <see cref="Visual.Color"/>; none is plain.</summary>
    [Layout]
    public Color[]? Gradient { get; set; }

    /// <summary>Colour round the letters.</summary>
    [Layout]
    public Color Outline { get; set; } = Color.Clear;

    /// <summary>Width of the stroke in font sizes; half of it shows.</summary>
    [Layout]
    public float OutlineWidth { get; set; } = 0.2f;

    [Layout]
    public Color Shadow { get; set; } = Color.Clear;

    /// <summary>How far the shadow lies below, in font sizes.</summary>
    [Layout]
    public float ShadowDrop { get; set; } = 0.06f;

    /// <summary>Where the lines begin and end: 0 left, 0.5 in the middle, 1 right.</summary>
    [Layout]
    public TextAlign Align { get; set; } = TextAlign.Center;

    [Layout]
    public TextStand Stand { get; set; } = TextStand.Middle;

    /// <summary>From one line to the next, in font sizes.</summary>
    [Layout]
    public float LineHeight
    {
        get;
        set { if (field != value) { field = value; Refresh(); } }
    } = 1.15f;

    /// <summary>Makes the letters smaller until the text fits into its rectangle.</summary>
    [Layout]
    public bool Fit { get; set; }

    /// <summary>Lines break beyond this width, in design units; 0 keeps one line.</summary>
    [Layout]
    public float Width
    {
        get => Rect.Extent.X;
        set => Rect.Size = Rect.Size with { X = value };
    }

    /// <summary>Width and height of the text as it stands, in design units.</summary>
    public Vector2 TextSize
    {
        get
        {
            float size = Arrange();
            return new Vector2(_layout.Width, _layout.Lines.Count * LineHeight) * size;
        }
    }

    /// <summary>Where the letter with a number begins, and the last one ends: the middle of the line's left edge there.</summary>
    public Vector2 PlaceOf(int letter)
    {
        float size = Arrange();
        List<TextLayout.Letter> letters = _layout.Letters;
        if (letters.Count == 0) return new Vector2(Left(0, size), Middle(0, size));
        TextLayout.Letter at = letters[Math.Min(letter, letters.Count - 1)];
        float x = letter < letters.Count ? at.X : at.X + at.Glyph.Advance;
        return new Vector2(Left(at.Line, size) + x * size, Middle(at.Line, size));
    }

    public override void Draw(Painter painter, float alpha)
    {
        if (_text == "") return;
        float size = Arrange();
        Color shade = new(1, 1, 1, Color.A * alpha);
        Matrix3x2 matrix = Painter.Flat(Node.Matrix);
        if (Shadow.A > 0) Pass(painter, matrix, size, OutlineWidth / 2, new Vector2(0, -ShadowDrop * size), [Shadow * shade]);
        if (Outline.A > 0) Pass(painter, matrix, size, OutlineWidth / 2, default, [Outline * shade]);
        Color face = Color with { A = Color.A * alpha };
        if (Gradient is not { Length: > 1 } colors) Pass(painter, matrix, size, 0, default, [face]);
        else
        {
            Span<Color> mixed = stackalloc Color[colors.Length];
            for (int i = 0; i < colors.Length; i++) mixed[i] = colors[i] * face;
            Pass(painter, matrix, size, 0, default, mixed);
        }
    }

    private void Pass(Painter painter, in Matrix3x2 matrix, float size, float grow, Vector2 offset, ReadOnlySpan<Color> colors)
    {
        float left = 0, middle = 0;
        int line = -1;
        foreach (TextLayout.Letter letter in _layout.Letters)
        {
            if (letter.Glyph.Page is null) continue;
            if (letter.Line != line) (line, left, middle) = (letter.Line, Left(letter.Line, size), Middle(letter.Line, size));
            painter.Letter(letter.Glyph, matrix, new Vector2(left + letter.X * size, middle - Baseline * size) + offset, size, grow, colors);
        }
    }

    private float Left(int line, float size)
    {
        float min = Rect.Min.X;
        return min + (Rect.Max.X - min - _layout.Lines[line].Width * size) * (int)Align / 2;
    }

    private float Middle(int line, float size)
    {
        float min = Rect.Min.Y, max = Rect.Max.Y, height = _layout.Lines.Count * LineHeight * size;
        float top = Stand switch { TextStand.Top => max, TextStand.Bottom => min + height, _ => (min + max + height) / 2 };
        return top - (line + 0.5f) * LineHeight * size;
    }

    /// <summary>Places the letters if something has changed; gives the size at which they are drawn.</summary>
    private float Arrange()
    {
        float size = Math.Max(1, FontSize);
        Vector2 extent = Rect.Extent;
        float room = extent.X > 0 ? extent.X : float.PositiveInfinity;
        if (_room == room && !Fit) return size;
        _room = room;
        _layout.Set(_text, room / size);
        while (Fit && size > 8 && (_layout.Width * size > room || (extent.Y > 0 && _layout.Lines.Count * LineHeight * size > extent.Y)))
            _layout.Set(_text, room / --size);
        return size;
    }

    private void Refresh()
    {
        _room = -1;
        Node?.Parent?.Arranged();
    }
}

public enum TextAlign { Left, Center, Right }

public enum TextStand { Top, Middle, Bottom }
