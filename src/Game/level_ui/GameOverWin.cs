using System.Collections;

namespace ClientCore;

/// <summary>
/// A level is won: the award is the player's at once, then stars, score and award are shown one after the other.
/// </summary>
public sealed partial class GameOverWin : WWindow, IUpdate, DateDirtyInterface, IRecordListener
{
    private const float ScoreShowTime = 0.5f, StarEffectDelay = 0.25f, AwardDelay = 0.2f, FoodDelay = 0.05f, PlaceDelay = 0.1f;

    /// <summary>Seconds until stars and awards are there.</summary>
    private const float Presentation = 2.5f;

    [Layout] public Node[] m_StarImage = [];

    /// <summary>Still empty: where awards and stars will be.</summary>
    [Layout] public Node[] m_Places = [];

    [Layout] public Label score = null!;
    [Layout] public Label m_LevelText = null!;
    [Layout] public Label m_NextText = null!;

    /// <summary>The lion's feet.</summary>
    [Layout] public Node m_ShiziPos = null!;
    [Layout] public FigurePicture m_Shengli_Anim = null!;

    /// <summary>In a duel the player's pet stands there in place of the singer. Long ears end behind the stars.</summary>
    [Layout] public Node m_Winner = null!;

    /// <summary>Rays, what floats in the air, and the sparkles round the stars.</summary>
    [Layout] public Node m_TopBgEffect1 = null!;
    [Layout] public Node m_TopBgEffect2 = null!;
    [Layout] public Node m_StarAnim = null!;
    [Layout] public RankMainPanel rank = null!;

    private WinAward? _award;
    private bool _isNeedShow;
    private float _curScore, _velocity;

    private int _stars, _score;

    private static Level Level => GridManager.Instance().getLevelConfig();

    public static void Open(int stars, int score) =>
        UIManager.Singleton.Open<GameOverWin>(UIWindowType.UI_GAMEOVER_WIN, null,
            window => (window._stars, window._score) = (stars, score));

    [InLevel(5)]
    public static void Sample() => Open(3, 18450);

    protected override void Fill()
    {
        if (_award != null)
        {
            // Back from the window that offers another try.
            showAll();
            return;
        }
        _award = new WinAward(Level, _stars, _score);
        _award.Give();
        initAward(_award);
        initShare();
        m_LevelText.Text = LevelCaption.Of(Level);
        if (Level.getIntLevelName() == LastLevel) m_NextText.Text = TDictionary.SGetString(TEXTINFO_TYPE.TO_MAP);
        else if (GamePrepare.IsBattle(Level)) m_NextText.Text = TDictionary.SGetString(TEXTINFO_TYPE.NEXT_DUEL);
        initFigures();
        PopIn.Show(m_Places, PlaceDelay, PlaceDelay);
        rank.Show(Level.getIntLevelName());
        // The player's place and best score would tell the result before it is counted.
        rank.own.Active = false;
        AudioMain.Singleton.eventInit(Sounds.Won);
        StartRoutine(present());
        // Whoever has hurried the feast still taps, and would be gone before he has seen a star.
        Hurry.LookFirst(this, longest: Presentation);
    }

    /// <summary>The player has come on: where the map first teaches what leads elsewhere, no level is promised.</summary>
    public void OnRecordChange()
    {
        if (!GamePrepare.IsBattle(Level) && TutorialMain.EndsOnMap)
            m_NextText.Text = TDictionary.SGetString(TEXTINFO_TYPE.TO_MAP);
    }

    /// <summary>A ranking has arrived.</summary>
    public void OnDateChange(object[] os) => rank.OnDateChange(os);

    public void Update()
    {
        if (!_isNeedShow) return;
        _curScore = Smoothing.Damp(_curScore, 1, ref _velocity, ScoreShowTime, Clock.Delta);
        _isNeedShow = _curScore < 0.99f;
        score.Text = StringUtils.GroupDigits(_isNeedShow ? (int)Math.Ceiling(_curScore * _score) : _score);
        if (!_isNeedShow) PopIn.Show([rank.own]);
    }

    private void initFigures()
    {
        var lion = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "shizi_end", m_ShiziPos)?.Get<FigurePicture>();
        lion?.Play("shizi_dajiepai", true);
        comeUp(m_ShiziPos, 0.35f);
        comeUp(m_Shengli_Anim.Node, 0.45f);
        comeUp(m_Winner, 0.45f);
        m_Shengli_Anim.Play(_stars switch { 1 => "shengli_changge", 2 => "shengli_changge2", _ => "shengli_changge3" }, true);
        if (Level.m_TargetType == TARGET_TYPE.BATTLE)
            m_Shengli_Anim.Node.Active = !Duellist.Celebrate(AiBattlePetSkill.PetID, m_Winner);
    }

    // From behind the panel, once it stands.
    private static void comeUp(Node singer, float delay)
    {
        float place = singer.LocalPosition.Y;
        singer.LocalPosition -= new Vector3(0, 300, 0);
        Tween.MoveLocalY(singer, place, 0.3f, Ease.OutBack, delay);
    }

    private IEnumerator present()
    {
        yield return Wait.Seconds(1);
        m_TopBgEffect2.Active = true;
        yield return Wait.Seconds(0.21f);
        _isNeedShow = true;
        for (int star = 0; star < _stars; star++)
        {
            showStar(star);
            AudioMain.Singleton.eventInit(Sounds.FirstStarFalls + star);
            yield return Wait.Seconds(StarEffectDelay);
        }
        m_StarAnim.Active = m_TopBgEffect1.Active = true;
        PopIn.Show(m_AwardObj, AwardDelay);
        PopIn.Show(_foods, FoodDelay, delay: AwardDelay * m_AwardObj.Length);
        if (!m_Coins.Active) yield break;
        AudioMain.Singleton.eventInit(Sounds.Silver);
        yield return Wait.Seconds(AwardDelay);
        // A duel brings tickets in place of hearts.
        AudioMain.Singleton.eventInit(Level.m_TargetType == TARGET_TYPE.BATTLE ? Sounds.Thing : Sounds.Heart);
        yield return Wait.Seconds(AwardDelay);
        if (_foods.Count > 0) AudioMain.Singleton.eventInit(Sounds.Thing);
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
        _isNeedShow = false;
        score.Text = StringUtils.GroupDigits(_score);
        foreach (var node in (Node[])[.. m_StarImage.Take(_stars), .. m_AwardObj, .. _foods, m_TopBgEffect1,
            m_TopBgEffect2, m_StarAnim, rank.own])
            (node.Active, node.Scale) = (true, Vector3.One);
    }
}
