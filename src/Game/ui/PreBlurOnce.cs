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
    private float grown;

    /// <summary>Lets the blur grow instead of being there at once.</summary>
    public bool TweenBlur { get; set; }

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
        if (grown < 1) Grow(grown + Clock.RealDelta / duration);
    }

    protected override void Start()
    {
        if (Node.Get<Camera>() is not { } own) return;
        disabledCameras.AddRange(Camera.Active.Where(camera => camera != own));
        own.Backdrop = picture = TakeWithoutLesson();
        foreach (Camera camera in disabledCameras) camera.Enabled = false;
        Grow(TweenBlur ? 0 : 1);
    }

    // The dark of a lesson goes with its step; behind the window it would stay.
    private Snapshot TakeWithoutLesson()
    {
        Node? lesson = UIManager.Singleton.GetWindow<TutorialElement>(UIWindowType.UI_TUTORIAL)?.Node;
        float alpha = lesson?.Alpha ?? 1;
        lesson?.Alpha = 0;
        Snapshot taken = Snapshot.Take(disabledCameras);
        lesson?.Alpha = alpha;
        return taken;
    }

    private void Grow(float share)
    {
        grown = Math.Min(1, share);
        if (picture is null) return;
        picture.Blur = blurSize * grown;
        picture.Tint = Color.Lerp(Color.White, blurLight, grown);
    }
}
