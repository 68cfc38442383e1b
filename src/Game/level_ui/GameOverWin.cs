using System.Collections;

namespace ClientCore;

/// <summary>
/// A level is won: the award is the player's at once, then stars, score and award are shown one after the other.
/// </summary>
public sealed partial class GameOverWin : WWindow, IUpdate, DateDirtyInterface
{
    private const float TIME_SCORE_SHOW = 0.5f, STAR_EFFECT_DELAY = 0.25f, AwardDelay = 0.2f, FoodDelay = 0.05f;
    private const int WinSound = 96, FirstStarSound = 64, SilverSound = 199, HeartSound = 138, ExtrasSound = 205;

    [Layout] public Node[] m_StarImage = [];
    [Layout] public Label score = null!;
    [Layout] public Label m_LevelText = null!;
    [Layout] public Label m_NextText = null!;

    /// <summary>The lion's feet.</summary>
    [Layout] public Node m_ShiziPos = null!;
    [Layout] public FigurePicture m_Shengli_Anim = null!;

    /// <summary>Rays, what floats in the air, and the sparkles round the stars.</summary>
    [Layout] public Node m_TopBgEffect1 = null!;
    [Layout] public Node m_TopBgEffect2 = null!;
    [Layout] public Node m_StarAnim = null!;
    [Layout] public RankMainPanel rank = null!;

    private WinAward? award;
    private bool isNeedShow;
    private float m_CurScore, m_Velocity;

    private int Stars, Score;

    private static Level Level => GridManager.Instance().getLevelConfig();

    public static void Open(int stars, int score) =>
        UIManager.Singleton.Open<GameOverWin>(UIWindowType.UI_GAMEOVER_WIN, null,
            window => (window.Stars, window.Score) = (stars, score));

    [InLevel(5)]
    public static void Sample() => Open(3, 18450);

    protected override void Fill()
    {
        if (award != null)
        {
            // Back from the window that offers another try.
            showAll();
            return;
        }
        award = new WinAward(Level, Stars, Score);
        award.Give();
        initAward(award);
        initShare();
        m_LevelText.Text = LevelCaption.Of(Level);
        if (Level.getIntLevelName() == LastLevel) m_NextText.Text = TDictionary.SGetString(TEXTINFO_TYPE.TO_MAP);
        else if (GamePrepare.IsBattle(Level)) m_NextText.Text = TDictionary.SGetString(TEXTINFO_TYPE.NEXT_DUEL);
        initFigures();
        rank.Show(Level.getIntLevelName());
        AudioMain.Singleton.eventInit(WinSound);
        StartRoutine(present());
    }

    /// <summary>A ranking has arrived.</summary>
    public void OnDateChange(object[] os) => rank.OnDateChange(os);

    public void Update()
    {
        if (!isNeedShow) return;
        m_CurScore = Smoothing.Damp(m_CurScore, 1, ref m_Velocity, TIME_SCORE_SHOW, Clock.Delta);
        isNeedShow = m_CurScore < 0.99f;
        score.Text = StringUtils.GroupDigits(isNeedShow ? (int)Math.Ceiling(m_CurScore * Score) : Score);
    }

    private void initFigures()
    {
        var lion = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "shizi_end", m_ShiziPos)?.Get<FigurePicture>();
        lion?.Play("shizi_dajiepai", true);
        m_Shengli_Anim.Play(Stars switch { 1 => "shengli_changge", 2 => "shengli_changge2", _ => "shengli_changge3" }, true);
    }

    private IEnumerator present()
    {
        yield return Wait.Seconds(1);
        m_TopBgEffect2.Active = true;
        yield return Wait.Seconds(0.21f);
        isNeedShow = true;
        for (int star = 0; star < Stars; star++)
        {
            showStar(star);
            AudioMain.Singleton.eventInit(FirstStarSound + star);
            yield return Wait.Seconds(STAR_EFFECT_DELAY);
        }
        m_StarAnim.Active = m_TopBgEffect1.Active = true;
        PopIn.Show(m_AwardObj, AwardDelay);
        PopIn.Show(foods, FoodDelay, delay: AwardDelay * m_AwardObj.Length);
        AudioMain.Singleton.eventInit(SilverSound);
        yield return Wait.Seconds(AwardDelay);
        AudioMain.Singleton.eventInit(HeartSound);
        yield return Wait.Seconds(AwardDelay);
        if (foods.Count > 0) AudioMain.Singleton.eventInit(ExtrasSound);
    }

    // The place of a star was empty; the star falls into it.
    private void showStar(int star)
    {
        var node = m_StarImage[star];
        node.Active = true;
        node.Scale = new(2, 2, 1);
        Tween.Scale(node, Vector3.One, 0.22f, Ease.OutBack);
    }

    private void showAll()
    {
        isNeedShow = false;
        score.Text = StringUtils.GroupDigits(Score);
        foreach (var node in (Node[])[.. m_StarImage.Take(Stars), .. m_AwardObj, .. foods, m_TopBgEffect1,
            m_TopBgEffect2, m_StarAnim])
            (node.Active, node.Scale) = (true, Vector3.One);
    }
}
