namespace ClientCore;

// What the board and the panel show of a duel.
public sealed partial class AiBattle
{
    private const int SpecialSound = 329;

    // A side is glad once a turn, however much it paints.
    private bool _isPlayHappy;

    private static TargetManager Targets => Board.targetManager;

    /// <summary>The swap itself has made a special: the other one is hit, and the player wins a step.</summary>
    public void playBossHitEffect(Vector3 position)
    {
        if (!_enabled || Targets.isEnd) return;
        AudioMain.Singleton.eventInit(SpecialSound);
        bool isPlayer = m_turn == AI_BATTLE_TURN.PLAYER;
        tell(isPlayer ? BATTLE_MATCH_UPDATE_TYPE.BOSS_DIZZY : BATTLE_MATCH_UPDATE_TYPE.PLAYER_DIZZY, position);
        if (isPlayer) addOneStep();
    }

    private static void addOneStep()
    {
        FrameScheduler.Instance().add(10, () => Targets.addStep(1));
        if (GameWindow.Current is { } game)
            Tween.Delay(Board.getMain(), 1.3f,
                () => tell(BATTLE_MATCH_UPDATE_TYPE.PLAYER_ADD_ONE_STEP, game.m_TutorialStep.Position));
    }

    /// <summary>The side that moves has taken a cell.</summary>
    public void playHappy()
    {
        if (!_enabled || _isPlayHappy || Targets.isEnd) return;
        _isPlayHappy = true;
        tell(m_turn == AI_BATTLE_TURN.PLAYER ? BATTLE_MATCH_UPDATE_TYPE.PLAYER_HAPPY : BATTLE_MATCH_UPDATE_TYPE.BOSS_HAPPY);
    }

    /// <summary>A cell was painted: its honey flies to the panel, not all at once.</summary>
    public void playStreamCollectEffect(bool isPlayer, Vector3 position)
    {
        if (!_enabled) return;
        var goals = (BattleGoals)Targets.goals;
        Tween.Delay(Board.getMain(), Global.Decor.Next(10) * 0.035f, () =>
            tell(isPlayer ? BATTLE_MATCH_UPDATE_TYPE.STREAM_COLLECT_PLAYER : BATTLE_MATCH_UPDATE_TYPE.STREAM_COLLECT_AI, position,
                goals.Player, goals.Rival));
    }

    /// <summary>The duel is won: the player's honey runs over the whole board, from the middle outwards.</summary>
    public void playPlayerWinEffect()
    {
        if (!_enabled || !Targets.goals.IsWon) return;
        foreach (var grid in Board.Columns().Where(grid => grid.enabled))
        {
            int wait = 3 * (Math.Abs(grid.x - 4) + Math.Abs(grid.y - 4));
            if (grid.haveStream() == -1) FrameScheduler.Instance().add(wait, () => grid.createStream(0));
            FrameScheduler.Instance().add(wait + 60, () =>
            {
                if (!grid.isObstacle() && grid.getHighestPiece()?.m_piece is { } piece)
                    Common.shakeGameObject(piece, piece.Position, 0.015f, 0.08f, 3);
            });
        }
    }

    /// <summary>Tells the panel.</summary>
    public static void tell(BATTLE_MATCH_UPDATE_TYPE what, params object[] values) =>
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.BATTLE_MATCH, [what, .. values]);
}
