namespace ClientCore;

/// <summary>
/// A cracker of the new-year match. While its mole is out the next hit throws a firecracker at the beast, or brings steps;
/// else nothing harms it.
/// </summary>
public sealed partial class ZsFirework : BaseObstacle
{
    private const string Beast = "paozhu", Steps = "jiawubu";
    private const int ComeSound = 278;

    /// <summary>The next hit sets it off.</summary>
    public bool isPrefired;

    private readonly FigureVisual? _animation;
    private bool _bringsSteps;

    public ZsFirework(int x, int y) : base(x, y, 1)
    {
        name = "zsfirework";
        layer = "middle";
        disappearTime = 0;
        id = 321;
        showPicture("zs_yuansu_ys_0");
        _animation = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "yanshubaozhu", m_piece)?.Get<FigureVisual>();
        if (_animation == null) return;
        // Its head reaches over the fruit above.
        _animation.Node.LocalPosition = new(0, -0.129f, -0.5f);
        _animation.Node.Active = false;
    }

    private static WeeklyMatchNewyear? Match => GridManager.Instance().weeklyMatch as WeeklyMatchNewyear;

    // A hammer would be lost on one whose mole sleeps.
    public override bool takes(BaseItem tool) => tool is Cross || (tool is Eraser && isPrefired);

    public override void onNormalAffect() => onCrush("");

    public override void onSpecialAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        if (!isPrefired) return;
        isPrefired = false;
        if (_bringsSteps) WeeklyMatch.addSteps();
        else hitBoss();
        play("yanshu_rengbaozhu", 1.1f);
    }

    /// <summary>The mole comes out, with a firecracker or with steps.</summary>
    public void setPrefire()
    {
        isPrefired = true;
        _bringsSteps = Match?.takeSteps() == true;
        if (_animation == null) return;
        _animation.Puppet.Skin = _bringsSteps ? Steps : Beast;
        Tween.Cancel(_animation);
        Tween.Delay(_animation, 0.2f, () =>
        {
            AudioMain.Singleton.eventInit(ComeSound);
            _animation.Node.Active = true;
            _animation.SetupPose();
            _animation.Play("yanshu_maochulai");
            _animation.Queue("yanshu_huxi", true);
        });
    }

    /// <summary>The mole goes in again; steps that nobody took come another time.</summary>
    public void reset()
    {
        if (!isPrefired) return;
        isPrefired = false;
        if (_bringsSteps) Match?.returnSteps();
        play("yanshu_zhuanjinqu", 0.6f);
    }

    private void play(string name, float seconds)
    {
        if (_animation == null) return;
        Tween.Cancel(_animation);
        // Who swaps at once may hit it before it has come out.
        _animation.Node.Active = true;
        _animation.Play(name);
        Tween.Delay(_animation, seconds, () => _animation.Node.Active = false);
    }
}
