namespace ClientCore;

/// <summary>Lets the picture of a sprite run through its frame, as water and clouds do.</summary>
public sealed class UVAnimation : Component, IUpdate
{
    /// <summary>Stands still while the game is paused.</summary>
    [Layout] public bool pauseTimer;

    [Layout] public Vector2 uvDefaultTiling = Vector2.One;
    [Layout] public Vector2 uvDefaultOffset;

    /// <summary>Pictures a second on each axis.</summary>
    [Layout] public Vector2 uvOffsetSpeed;

    [Layout] public Color matDefaultColor = Color.White;

    private Sprite? _renderer;
    private Vector2 _offset;

    public void Update()
    {
        if (_renderer is null || uvOffsetSpeed == Vector2.Zero) return;
        _offset += uvOffsetSpeed * (pauseTimer ? Clock.Delta : Clock.RealDelta);
        _renderer.Shift = _offset = new(Round(_offset.X), Round(_offset.Y));
    }

    protected override void Awake()
    {
        _renderer = Node.Get<Sprite>();
        if (_renderer is not null) _renderer.Color = matDefaultColor;
        else Enabled = false;
    }

    protected override void Start()
    {
        if (_renderer is not null) (_renderer.Shift, _renderer.Tiling) = (_offset = uvDefaultOffset, uvDefaultTiling);
    }

    private static float Round(float offset) => offset > 1 ? offset - 1 : offset < -1 ? offset + 1 : offset;
}
