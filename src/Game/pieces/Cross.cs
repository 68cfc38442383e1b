/*
 * A click locks touch and puts the tool down at once; the beams follow after StrikeTime, when
 * strike also reports the tool as used.
 */
namespace ClientCore;

/// <summary>The wand: beams through the row and the column of a piece.</summary>
public sealed class Cross(Action callBack) : BaseItem(Item_Type.CROSS, callBack)
{
    private const int HitSound = 191;

    public override void onClickPiece(int x, int y)
    {
        AudioMain.Singleton.eventInit(HitSound);
        MoveHelper.endHint();
        // Without a find nothing is locked and the tool stays chosen.
        if (find(x, y) == null) return;
        Board.touchLock = true;
        Board.gameItem = null;
        Tween.Delay(Board.getMain(), StrikeTime, () => strike(x, y));
        showStrike(x, y);
    }

    private void strike(int x, int y)
    {
        Striped.fireCross(x, y);
        MainState_CheckAndCrush.Instance().haveCrushed = true;
        onItemUsed();
    }
}
