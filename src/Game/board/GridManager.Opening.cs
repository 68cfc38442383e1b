namespace ClientCore;

/// <summary>What happens on the board when the notice at the start of a level has closed.</summary>
public sealed partial class GridManager
{
    private const int StartBomb = 3;

    /// <summary>Uses the gift that was bought before the level: a bomb in a random place.</summary>
    public void initOpeningByItem()
    {
        if (isBuyAddStepItem) reportUse();
        if (isBuyBombStartItem) placeStartBomb();
        if (level.m_TargetType == TARGET_TYPE.BATTLE) AiBattlePetSkill.initAfterNoticeBoard();
        isHintClose = true;
    }

    private void placeStartBomb()
    {
        List<Grid> places = [.. Columns().Where(grid => grid is { topPiece: null, middlePiece.name: "normal" })];
        if (places.Count == 0) return;
        var place = places[ToolsFunctions.GetRandom(0, places.Count)];
        place.middlePiece!.ToSpecial("bomb");
        // The moves that are known may need the fruit that lay there.
        if (main.GetFSM().CurrentState() is MainState_Idle) MoveHelper.onIdleStateEnter();
        GameStats.addInGameStatDicForItem(StartBomb);
        reportUse();
        if (GameWindow.Current is { } game) game.whenLight(show);
        else show();

        void show() => EffectManager.playBombEndEffect(Common.getPiecePosition(place.x, place.y));
    }

    private static void reportUse() =>
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.USE_ITEM, 0, 1, true);

    /// <summary>Shows what the first animal wants: its fruit on the board and its picture pulse.</summary>
    public void initTargetNotice()
    {
        if (level.m_TargetType != TARGET_TYPE.COMMON || level.targets.Count == 0) return;
        var larger = new Vector3(1.2f, 1.2f, 1);
        string wanted = Common.getPieceNameByID(level.targets[0].piece);
        foreach (var grid in Columns())
            if (grid.middlePiece is { } piece && piece.pieceColor == wanted)
                Common.scaleGameObjectMoveHelper(piece.m_piece, larger, 0.8f, 0, 2);

        if (GameWindow.Current is not { m_targetCommon: { } panel }) return;
        var picture = panel.pieces[targetManager.goals.Wishes[0].Place].Node;
        Common.scaleGameObjectMoveHelper(picture, larger, 0.8f, 0, 65535);
        Tween.Delay(panel, 1.6f, () => Tween.Cancel(picture));
    }
}
