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

    private readonly FigureVisual? animation;
    private bool bringsSteps;

    public ZsFirework(int x, int y) : base(x, y, 1)
    {
        name = "zsfirework";
        layer = "middle";
        disappearTime = 0;
        id = 321;
        showPicture("zs_yuansu_ys_0");
        animation = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "yanshubaozhu", m_piece)?.Get<FigureVisual>();
        if (animation == null) return;
        // Its head reaches over the fruit above.
        animation.Node.LocalPosition = new(0, -0.129f, -0.5f);
        animation.Node.Active = false;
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
        if (bringsSteps) WeeklyMatch.addSteps();
        else hitBoss();
        play("yanshu_rengbaozhu", 1.1f);
    }

    /// <summary>The mole comes out, with a firecracker or with steps.</summary>
    public void setPrefire()
    {
        isPrefired = true;
        bringsSteps = Match?.takeSteps() == true;
        if (animation == null) return;
        animation.Puppet.Skin = bringsSteps ? Steps : Beast;
        Tween.Cancel(animation);
        Tween.Delay(animation, 0.2f, () =>
        {
            AudioMain.Singleton.eventInit(ComeSound);
            animation.Node.Active = true;
            animation.SetupPose();
            animation.Play("yanshu_maochulai");
            animation.Queue("yanshu_huxi", true);
        });
    }

    /// <summary>The mole goes in again; steps that nobody took come another time.</summary>
    public void reset()
    {
        if (!isPrefired) return;
        isPrefired = false;
        if (bringsSteps) Match?.returnSteps();
        play("yanshu_zhuanjinqu", 0.6f);
    }

    private void play(string name, float seconds)
    {
        if (animation == null) return;
        Tween.Cancel(animation);
        animation.Play(name);
        Tween.Delay(animation, seconds, () => animation.Node.Active = false);
    }
}
