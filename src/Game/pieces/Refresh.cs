/*
 * Needs no target cell: the click itself uses the tool up, then refreshes the pieces.
 */
namespace ClientCore;

/// <summary>Shuffles the board at once.</summary>
public sealed class Refresh(Action callBack) : BaseItem(Item_Type.REFRESH, callBack)
{
    public override void onClickItem()
    {
        base.onClickItem();
        onItemUsed();
        MoveHelper.refreshAllPiece();
    }
}
