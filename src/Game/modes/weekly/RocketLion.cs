namespace ClientCore;

/// <summary>The lion on the swing of the rocket match: it is glad of fish, bored without them, and nervous at the end.</summary>
public sealed class RocketLion
{
    private const string Idle = "shizi_zhanli", Happy = "shizi_kaixin", Nervous = "shizi_jinzhang",
        StillNervous = "shizi_jinzhang_zhanli";
    private const int Patience = 3;

    private static readonly string[] Bored = ["shizi_kunle", "shizi_xiuxian"];

    private readonly FigureVisual? _figure;

    /// <summary>Turns in a row without a fish.</summary>
    private int _dontCollectCount;
    private bool _isCollect, _isLeftFiveStep;

    public RocketLion(Node place)
    {
        _figure = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "shizi_game", place)?.Get<FigureVisual>();
        if (_figure == null) return;
        _figure.Node.Scale = new(1.2f, 1.2f, 1);
        _figure.Play(Idle, true);
    }

    /// <summary>A fish has come.</summary>
    public void Notice() => _isCollect = true;

    /// <summary>A turn is over.</summary>
    public void Wait()
    {
        _dontCollectCount = _isCollect || _isLeftFiveStep ? 0 : _dontCollectCount + 1;
        _isCollect = false;
        if (_dontCollectCount <= Patience) return;
        _dontCollectCount = 0;
        play(Bored[Global.Decor.Next(Bored.Length)], Idle);
    }

    public void Fear()
    {
        _isLeftFiveStep = true;
        play(Nervous, StillNervous);
    }

    public void Cheer()
    {
        _isLeftFiveStep = false;
        play(Happy, Idle);
    }

    private void play(string name, string next)
    {
        _figure?.Play(name);
        _figure?.Queue(next, true);
    }
}
