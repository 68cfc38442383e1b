namespace ClientCore;

/// <summary>Everyone is full: the lion jumps up from behind the swing and dances.</summary>
public sealed class VictoryLion
{
    private const float Below = 50, Scale = 1.2f;

    private readonly FigurePicture? _figure;

    /// <param name="height">Where the feet of those on the swing stand.</param>
    public VictoryLion(Node panel, float height)
    {
        _figure = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "shizi_end", panel)?.Get<FigurePicture>();
        if (_figure == null) return;
        _figure.Node.Scale = new(Scale, Scale, 1);
        _figure.Node.LocalPosition = new(0, height - Below, 0);
        _figure.Node.Active = false;
    }

    public void Jump()
    {
        if (_figure is not { Alive: true } lion) return;
        lion.Node.SetFirst();
        lion.Node.Active = true;
        lion.SetupPose();
        lion.Play("shizi_tiaoshanglai");
        lion.Queue("shizi_shengli", true);
        // The swing does not hide all of him.
        lion.Node.Scale = new(0, 0, 1);
        Tween.Scale(lion.Node, new(Scale, Scale, 1), 0.16f);
        Tween.MoveLocalY(lion.Node, lion.Node.LocalPosition.Y + Below, 0.5f);
        Tween.Delay(lion.Node, 0.5f, lion.Node.SetLast);
    }

    /// <summary>The result shows a lion of its own: from now on this one stays away.</summary>
    public void Hide() => _figure?.Node.Destroy();
}
