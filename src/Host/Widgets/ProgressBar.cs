namespace Host;

/// <summary>Shows how far something has come by the width of a picture.</summary>
public sealed class ProgressBar : Component
{
    private float _full;

    /// <summary>The picture that grows; its width in the layout is the full one.</summary>
    [Layout] public Rect? Fill { get; set; }

    /// <summary>0 to 1.</summary>
    [Layout]
    public float Value
    {
        get;
        set { field = Math.Clamp(value, 0, 1); Show(); }
    } = 1;

    protected override void Awake()
    {
        _full = Fill?.Size.X ?? 0;
        Show();
    }

    private void Show()
    {
        if (Fill is not null && _full > 0) Fill.Size = Fill.Size with { X = _full * Value };
    }
}
