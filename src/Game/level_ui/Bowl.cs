namespace ClientCore;

/// <summary>The bowl before an animal: it comes and goes with it, and fills with food in the colour of the wish.</summary>
public sealed class Bowl
{
    private static readonly string[] Stages =
        ["shiwuzengzhang_1jie", "shiwuzengzhang_2jie", "shiwuzengzhang_3jie3", "shiwuxiaoshi"];

    private readonly Node _holder;
    private readonly FigurePicture? _empty;
    private FigurePicture? _food;

    public Bowl(Node holder)
    {
        _holder = holder;
        _empty = Make("dongwu_wan");
        if (_empty != null) _empty.Node.Active = false;
    }

    /// <summary>The animal jumps up to it.</summary>
    public void Appear(int piece)
    {
        _food?.Node.Destroy();
        _food = Make("shiwu_" + ColourOf(piece));
        if (_food != null) _food.Node.Active = false;
        Play(_empty, "dongwu_tiaoshang");
    }

    /// <summary>Shows the next stage of food, 0 to 3, and says how long that takes; the last one is eaten up.</summary>
    public float Fill(int stage)
    {
        Play(_food, Stages[stage]);
        return _food?.Length(Stages[stage]) ?? 0;
    }

    public void Leave()
    {
        if (_food != null) _food.Node.Active = false;
        Play(_empty, "dongwu_tiaoxia");
        if (_empty is { } bowl) Tween.Delay(bowl.Node, bowl.Length("dongwu_tiaoxia"), () => bowl.Node.Active = false);
    }

    private static string ColourOf(int piece) =>
        piece >= 1 && piece <= Constants.normal_colors_in_effects.Length ? Constants.normal_colors_in_effects[piece - 1] : "qita";

    private static void Play(FigurePicture? figure, string animation)
    {
        if (figure == null) return;
        figure.Node.Active = true;
        figure.SetupPose();
        figure.Play(animation);
    }

    private FigurePicture? Make(string name) =>
        RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, name, _holder)?.Get<FigurePicture>();
}
