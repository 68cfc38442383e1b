namespace ClientCore;

/// <summary>
/// The panel of all three matches of the week: who stands on the swing, the number that counts, and the lantern.
/// </summary>
public sealed partial class GameTargetWeekMatch : TargetPanel, IUpdate, DateDirtyInterface
{
    /// <summary>What belongs to one kind of match: the rocket, the winter road, the new year, and again.</summary>
    [Layout] public Node[] m_Modes = [];

    /// <summary>What the player has to do, on the ledge, by the kind of the match.</summary>
    [Layout] public Label[] m_Tasks = [];

    /// <summary>Fish that are free.</summary>
    [Layout] public Label m_Num = null!;

    /// <summary>Points of the winter road, or beasts that have fled.</summary>
    [Layout] public Label m_Credit = null!;

    private static WeeklyMatch match => (WeeklyMatch)Board.weeklyMatch;
    private static E_WEEKGAME_TYPE type => (E_WEEKGAME_TYPE)Board.level.getWeeklyType();

    protected override void initTarget()
    {
        for (int i = 0; i < m_Modes.Length; i++) m_Modes[i].Active = i % 3 == (int)type;
        m_Credit.Node.Parent!.Active = type != E_WEEKGAME_TYPE.ROCK;
        m_NianShowHP.Parent!.Active = giftTargetPos.Parent!.Active = false;
        showScore();
        initLantern();
        if (type == E_WEEKGAME_TYPE.ROCK) _role = new(targetPos.Children[0]);
        else play(receiveGuests());
    }

    /// <summary>Praise has the ledge to itself.</summary>
    public void Update() => m_Tasks[(int)type].Node.Alpha = Board.comboManager.isComboTween ? 0 : 1;

    public void OnDateChange(object[] os)
    {
        switch (os)
        {
            case [WEEK_MATCH_UPDATE_TYPE.MOVE_WATER, float share]: moveWater(share); break;
            case [WEEK_MATCH_UPDATE_TYPE.UPDATE_NOTICE, bool show]: showNotice(show); break;
            case [WEEK_MATCH_UPDATE_TYPE.PLAY_ROCKET_ANIM]: StartRoutine(playRocketAnim()); break;
            case [WEEK_MATCH_UPDATE_TYPE.PLAY_XMAS_ANIM]: StartRoutine(playXmasAnim()); break;
            case [WEEK_MATCH_UPDATE_TYPE.PLAY_NEW_YEAR_ANIM]: StartRoutine(playNewYearAnim()); break;
            case [WEEK_MATCH_UPDATE_TYPE.UPDATE_CREDIT]: showScore(); break;
            case [WEEK_MATCH_UPDATE_TYPE.UPDATE_BOSS_HP]: showStrength(); break;
            case [WEEK_MATCH_UPDATE_TYPE.MOVE_TO_NEXT_MAP]: if (type == E_WEEKGAME_TYPE.NEWYEAR) _served++; break;
            default: Faults.Unheard(this, os); break;
        }
    }

    protected override void updateOrder(BasePiece piece, Wish? wish)
    {
        if (piece is Fish)
        {
            _role?.Notice();
            showScore();
        }
        else if (piece is ZsGift) fly(piece, Common.getPiecePrefabNameByID(piece.id), giftTargetPos, () => _served++);
    }

    public override void updateRoleStep() => _role?.Wait();

    public override void playLeftFiveStepAnim() => _role?.Fear();

    public override void playAddFiveStepAnim()
    {
        _role?.Cheer();
        showNotice(match.IsLanternFull);
    }

    public override void loseHeart() => showNotice(false);

    public override void hideRoles()
    {
        showNotice(false);
        targetPos.Active = giftTargetPos.Parent!.Active = m_NianShowHP.Parent!.Active = m_NianshouSkillEffect.Active = false;
        foreach (var guest in targetPos.Parent!.Children)
            if (guest.Get<FigureVisual>() != null) guest.Active = false;
    }

    private void showScore()
    {
        m_Num.Text = m_Credit.Text = $"{(type == E_WEEKGAME_TYPE.NEWYEAR ? match.getKillCount() : match.getScore())}";
        // Whoever leaves now, in whatever way, keeps this.
        WeekMatch.Keep(match.getScore());
    }
}
