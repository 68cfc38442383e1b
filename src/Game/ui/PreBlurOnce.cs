namespace ClientCore;

/// <summary>
/// Freezes what all other cameras show into one picture, which its own camera shows blurred behind everything. The other
/// cameras rest meanwhile. It grows on real time: a paused game is blurred as well.
/// </summary>
public sealed class PreBlurOnce : Component, IUpdate
{
    private const float BlurSize = 5, Duration = 0.5f;
    private static readonly Color BlurLight = Color.Parse("6F5A8C");

    private readonly List<Camera> _disabledCameras = [];
    private Snapshot? _picture;
    private float _grown, _speed = 1 / Duration;

    /// <summary>Lets the blur grow instead of being there at once.</summary>
    public bool TweenBlur { get; set; }

    /// <summary>
    /// What lies behind becomes clear again within some seconds, and as it is now: no number jumps when the blur ends.
    /// </summary>
    public void Clear(float seconds)
    {
        _speed = -1 / Math.Max(seconds, Clock.RealDelta);
        if (_picture is not null) Take();
    }

    /// <summary>A window has come after all.</summary>
    public void Return() => _speed = 1 / Duration;

    /// <summary>Lets the other cameras go on.</summary>
    public void End()
    {
        foreach (Camera camera in _disabledCameras)
            if (camera.Alive) camera.Enabled = true;
        _disabledCameras.Clear();
        if (Node.Get<Camera>() is { } own) own.Backdrop = null;
        Remove();
    }

    public void Update()
    {
        if (_speed > 0 ? _grown < 1 : _grown > 0) Grow(_grown + Clock.RealDelta * _speed);
    }

    protected override void Start()
    {
        if (Node.Get<Camera>() is not { } own) return;
        _disabledCameras.AddRange(Camera.Active.Where(camera => camera != own));
        _grown = TweenBlur ? 0 : 1;
        Take();
        foreach (Camera camera in _disabledCameras) camera.Enabled = false;
    }

    private void Take()
    {
        Node.Get<Camera>()!.Backdrop = _picture = Passing.Without(() => Snapshot.Take(_disabledCameras));
        Grow(_grown);
    }

    private void Grow(float share)
    {
        _grown = Math.Clamp(share, 0, 1);
        if (_picture is null) return;
        _picture.Blur = BlurSize * _grown;
        _picture.Tint = Color.Lerp(Color.White, BlurLight, _grown);
    }
}
