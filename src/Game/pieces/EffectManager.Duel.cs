namespace ClientCore;

/// <summary>A duel: whose turn it is, what flies between the board and the two pets.</summary>
public static partial class EffectManager
{
    private const string Canvas = "Canvas";

    /// <summary>What still flies above the windows ends with its level: the canvas does not.</summary>
    public static void clearCanvas()
    {
        foreach (var node in World.Find(Canvas)?.Children.ToArray() ?? [])
            if (node.Get<PooledObject>() != null) node.Destroy();
    }

    /// <summary>Tells over the board whose turn it is.</summary>
    public static void playBattleTurnTip(bool isPlayer, float seconds) =>
        play(isPlayer ? PIECE_EFFCT_TYPE.BATTLE_TURN_TIP_PLAYER : PIECE_EFFCT_TYPE.BATTLE_TURN_TIP_AI,
            Common.getPiecePosition(4, 9), seconds, parent: Canvas);

    public static void playBattleAiMovePieceNoticeEffect(Vector3 position) =>
        play(PIECE_EFFCT_TYPE.BATTLE_AI_MOVE_PIECE_NOTICE, position, 1);
    public static void playBattlePlayerCreateSpecialPiece(Vector3 position, Action action) =>
        play(PIECE_EFFCT_TYPE.BATTLE_PLAYER_SPECIAL_PIECE, position, 0.6f, action);
    public static void playBattleBossFlyEffect(Vector3 from, Vector3 to, Action action) =>
        fly(PIECE_EFFCT_TYPE.BATTLE_BOSS_FLY, from, to, 0.5f, Ease.OutQuad, action, Canvas);

    /// <summary>Honey of a painted cell flies to the panel: high over the board, then down.</summary>
    public static void playBattleStreamCollectEffect(bool isPlayer, Vector3 from, Vector3 to, Action action)
    {
        var type = isPlayer ? PIECE_EFFCT_TYPE.BATTLE_STREAM_COLLECT_PLAYER : PIECE_EFFCT_TYPE.BATTLE_STREAM_COLLECT_AI;
        var effect = hold(type, from, parent: Canvas);
        Tween.Follow(effect, Arc.Between(from, to), 0.8f, Ease.OutCubic);
        Tween.Delay(life, 0.8f, () => finish(effect, action));
    }

    public static void playBattleStreamCollectEndEffect(bool isPlayer, Vector3 position) =>
        play(isPlayer ? PIECE_EFFCT_TYPE.BATTLE_STREAM_COLLECT_END_PLAYER : PIECE_EFFCT_TYPE.BATTLE_STREAM_COLLECT_END_AI,
            position, 1, parent: Canvas);
}
