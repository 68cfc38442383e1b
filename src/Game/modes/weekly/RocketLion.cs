namespace ClientCore;

/// <summary>The lion on the swing of the rocket match: it is glad of fish, bored without them, and nervous at the end.</summary>
public sealed class RocketLion
{
    private const string Idle = "shizi_zhanli", Happy = "shizi_kaixin", Nervous = "shizi_jinzhang",
        StillNervous = "shizi_jinzhang_zhanli";
    private const int Patience = 3;

    private static readonly string[] Bored = ["shizi_kunle", "shizi_xiuxian"];

    private readonly FigureVisual? figure;

    /// <summary>Turns in a row without a fish.</summary>
    private int m_DontCollectCount;
    private bool isCollect, isLeftFiveStep;

    public RocketLion(Node place)
    {
        figure = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "shizi_game", place)?.Get<FigureVisual>();
        if (figure == null) return;
        figure.Node.Scale = new(1.2f, 1.2f, 1);
        figure.Play(Idle, true);
    }

    /// <summary>A fish has come.</summary>
    public void Notice() => isCollect = true;

    /// <summary>A turn is over.</summary>
    public void Wait()
    {
        m_DontCollectCount = isCollect || isLeftFiveStep ? 0 : m_DontCollectCount + 1;
        isCollect = false;
        if (m_DontCollectCount <= Patience) return;
        m_DontCollectCount = 0;
        play(Bored[Global.Decor.Next(Bored.Length)], Idle);
    }

    public void Fear()
    {
        isLeftFiveStep = true;
        play(Nervous, StillNervous);
    }

    public void Cheer()
    {
        isLeftFiveStep = false;
        play(Happy, Idle);
    }

    private void play(string name, string next)
    {
        figure?.Play(name);
        figure?.Queue(next, true);
    }
}
