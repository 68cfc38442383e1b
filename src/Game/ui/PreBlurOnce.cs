namespace ClientCore;

/// <summary>
/// Freezes what all other cameras show into one picture, which its own camera shows blurred behind everything. The other
/// cameras rest meanwhile. It grows on real time: a paused game is blurred as well.
/// </summary>
public sealed class PreBlurOnce : Component, IUpdate
{
    private const float blurSize = 5, duration = 0.5f;
    private static readonly Color blurLight = Color.Parse("6F5A8C");

    private readonly List<Camera> disabledCameras = [];
    private Snapshot? picture;
    private float grown, speed = 1 / duration;

    /// <summary>Lets the blur grow instead of being there at once.</summary>
    public bool TweenBlur { get; set; }

    /// <summary>What lies behind becomes clear again within some seconds, so that nothing jumps when the blur ends.</summary>
    public void Clear(float seconds) => speed = -1 / Math.Max(seconds, Clock.RealDelta);

    /// <summary>A window has come after all.</summary>
    public void Return() => speed = 1 / duration;

    /// <summary>Lets the other cameras go on.</summary>
    public void End()
    {
        foreach (Camera camera in disabledCameras)
            if (camera.Alive) camera.Enabled = true;
        disabledCameras.Clear();
        if (Node.Get<Camera>() is { } own) own.Backdrop = null;
        Remove();
    }

    public void Update()
    {
        if (speed > 0 ? grown < 1 : grown > 0) Grow(grown + Clock.RealDelta * speed);
    }

    protected override void Start()
    {
        if (Node.Get<Camera>() is not { } own) return;
        disabledCameras.AddRange(Camera.Active.Where(camera => camera != own));
        own.Backdrop = picture = Passing.Without(() => Snapshot.Take(disabledCameras));
        foreach (Camera camera in disabledCameras) camera.Enabled = false;
        Grow(TweenBlur ? 0 : 1);
    }

    private void Grow(float share)
    {
        grown = Math.Clamp(share, 0, 1);
        if (picture is null) return;
        picture.Blur = blurSize * grown;
        picture.Tint = Color.Lerp(Color.White, blurLight, grown);
    }
}
