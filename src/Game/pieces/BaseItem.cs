namespace ClientCore;

/// <summary>A tool of the booster bar: one object for each use. It never costs a step.</summary>
public abstract class BaseItem(Item_Type item, Action callBack)
{
    /// <summary>From the tap to the moment in which the tool strikes.</summary>
    protected const float StrikeTime = 0.3f;

    /// <summary>Keeps chocolate, jumping pieces and bushes from acting once more in this turn.</summary>
    protected bool resetStatesAfterUse;

    public int itemID => (int)item;

    protected static GridManager Board => GridManager.Instance();

    /// <summary>The tool was chosen in the bar.</summary>
    public virtual void onClickItem()
    {
        Board.itemLock.Hold(this);
        Board.gameItem = this;
        Board.ai_battle.skipIdle = true;
        MoveHelper.endHint();
        Board.resizeTouchedPiece();
    }

    /// <summary>The aimed tool acts on a cell; where it can't, it goes on waiting.</summary>
    public virtual void onClickPiece(int x, int y) { }

    /// <summary>The tool has done its work: the board goes on as after a move.</summary>
    protected void onItemUsed()
    {
        Board.itemLock.Release(this);
        Board.gameItem = null;
        MoveHelper.resetPiece();
        Board.hiddenManager.crushHiddens();
        Board.resetAllStates(resetStatesAfterUse);
        Board.chocManager.keepStill();
        Board.getMain().GetFSM().ChangeState(MainState_CheckAndCrush.Instance());
        callBack();
        itemStat();
    }

    /// <summary>The player has thought better of it.</summary>
    public virtual void onItemCanceled()
    {
        Board.itemLock.Release(this);
        Board.gameItem = null;
        Board.ai_battle.skipIdle = false;
        MoveHelper.endHint();
    }

    private void itemStat()
    {
        GameStats.useItem(Board.level.levelname, itemID.ToString(), false);
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.USE_ITEM, 0, 1, true);
        GameStats.addInGameStatDicForItem(itemID - 1);
    }

    /// <summary>Shows the tool over the cell that it strikes.</summary>
    protected void showStrike(int x, int y) =>
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ITEM_USE, item, x, y);

    /// <summary>What stands highest in a cell, if the tool can act on it.</summary>
    protected BasePiece? find(int x, int y) =>
        Board.m_grids[x, y].getHighestPiece() is { } piece && piece.takes(this) ? piece : null;
}
