namespace ClientCore;

public enum AI_BATTLE_TURN { NONE = -1, PLAYER, AI }

/// <summary>
/// A duel on one board: the player and a rival swap in turn, and a match spreads the honey on which it lies. Whoever makes a
/// special with a swap moves again. Every other level has one that does nothing.
/// </summary>
public sealed partial class AiBattle
{
    private const int TurnSound = 339, StandIn = 20;

    /// <summary>Seconds for which a sign tells whose turn it is. The rival thinks as long.</summary>
    private const float TipDelay = 2;

    /// <summary>Whose turn it is; the player begins. Each side's honey has its number, too.</summary>
    public AI_BATTLE_TURN m_turn { get; private set; }

    /// <summary>Painted cells by the id of their honey. The level tells how many there are at the start.</summary>
    public readonly Dictionary<int, int> stream_count = [];

    /// <summary>
    /// What is crushed until the board rests again is nobody's move, and the turn stays: the player uses a tool, or the board
    /// settles for the first time.
    /// </summary>
    public bool skipIdle = true;

    private readonly bool _enabled;

    public AiBattle()
    {
        var level = Board.getLevelConfig();
        _enabled = level.m_TargetType == TARGET_TYPE.BATTLE;
        if (!_enabled) return;
        foreach (var honey in level.targets) stream_count[honey.piece] = honey.count;
        initLists(level.getRawConfig().aibattle_params);
    }

    private static GridManager Board => GridManager.Instance();

    /// <summary>Who plays against a pet of the player: nobody plays against himself.</summary>
    public static int RivalOf(int pet, Level level) => level.getBoss() == pet ? StandIn : level.getBoss();

    /// <summary>The board rests: the turn passes if its side has moved, and the rival thinks.</summary>
    public void onIdleState()
    {
        // A dead board is shuffled before anything else is decided.
        if (!_enabled || Board.getMain().GetFSM().CurrentState() is MainState_Refresh) return;
        bool hasMoved = !skipIdle && MainState_CheckAndCrush.Instance().haveCrushed;
        skipIdle = false;
        if (hasMoved) switchTurn();
        Board.itemLock.Release(this);
        if (m_turn == AI_BATTLE_TURN.PLAYER) return;
        Board.itemLock.Hold(this);
        prepareMove();
    }

    private void switchTurn()
    {
        _isPlayHappy = false;
        _aiDelay = 0;
        if (!Board.isHaveManualSpecialCrush()) passTurn();
    }

    private void passTurn()
    {
        m_turn = 1 - m_turn;
        Board.default_stream = (int)m_turn;
        bool isPlayer = m_turn == AI_BATTLE_TURN.PLAYER;
        float praise = Board.comboManager.isComboTween ? ComboManager.PraiseTime : 0;
        // He thinks while the player is praised, but lets him see whose turn it is.
        if (!isPlayer) _aiDelay = Math.Max(TipDelay, praise + Hurry.FirstLook);
        FrameScheduler.Instance().add(Common.getFrames(praise), () =>
        {
            AudioMain.Singleton.eventInit(TurnSound);
            EffectManager.playBattleTurnTip(isPlayer, TipDelay);
        });
        tell(isPlayer ? BATTLE_MATCH_UPDATE_TYPE.PLAYER_DIZZY_STOP : BATTLE_MATCH_UPDATE_TYPE.BOSS_DIZZY_STOP);
    }

    public void plusStreamCount(int type) => stream_count[type]++;
    public void minusStreamCount(int type) => stream_count[type]--;
}
