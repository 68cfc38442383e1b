using System.Numerics;

namespace Host;

/// <summary>
/// A text. It is drawn in three passes over the whole of it: shadow, outline, face. Without a width of its own it stays on
/// one line, else it breaks where a line is full.
/// </summary>
public sealed partial class Label : Graphic
{
    private readonly TextLayout _layout = new();
    private string _text = "";
    private Vector2 _room = new(-1);
    private float _size;

    /// <summary>Gives the caption for a row of the text table.</summary>
    public static Func<string, string> Texts { get; set; } = static id => id;

    public Label() => Touch = false;

    [Layout]
    public string Text
    {
        get => _text;
        set
        {
            // News and other pages may have been written on Windows.
            value = value?.ReplaceLineEndings("\n") ?? "";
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

    /// <summary>Sober letters, for tools.</summary>
    [Layout]
    public bool Plain
    {
        get;
        set { if (field != value) { field = value; Refresh(); } }
    }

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

    /// <summary>The colour of outline and shadow while the button below is switched off, whatever is written meanwhile.</summary>
    public Color? OffLine { get; set; }

    /// <summary>How far the shadow lies below, in font sizes.</summary>
    [Layout]
    public float ShadowDrop { get; set; } = 0.06f;

    /// <summary>Where the lines stand in the width of the rectangle.</summary>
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

    /// <summary>
    /// Makes the letters smaller until the text fits into its rectangle, or on one line of it where that has no height.
    /// </summary>
    [Layout]
    public bool Fit
    {
        get;
        set { if (field != value) { field = value; Refresh(); } }
    }

    /// <summary>
    /// The same for names that people have given: they get smaller only as long as they can be read, then their end is cut off.
    /// </summary>
    [Layout]
    public bool Cut
    {
        get;
        set { if (field != value) { field = value; Refresh(); } }
    }

    /// <summary>Lines break beyond this width, in design units; 0 keeps one line.</summary>
    [Layout]
    public float Width
    {
        get => Rect.Size.X;
        set => Rect.Size = Rect.Size with { X = value };
    }

    private void Refresh()
    {
        _room = new Vector2(-1);
        Node?.Parent?.Arranged();
    }
}

public enum TextAlign { Left, Center, Right }

public enum TextStand { Top, Middle, Bottom }
