namespace ClientCore;

/// <summary>The hammer: one hit on one piece.</summary>
public sealed class Eraser(Action callBack) : BaseItem(Item_Type.HAMMER, callBack)
{
    private const int HitSound = 190;

    public override void onClickPiece(int x, int y)
    {
        AudioMain.Singleton.eventInit(HitSound);
        if (find(x, y) is not { } piece) return;
        Board.gameItem = null;
        Tween.Delay(Board.getMain(), StrikeTime, () =>
        {
            EffectManager.playHammerEffect(Common.getPiecePosition(x, y));
            piece.onCrush("Item");
            MainState_CheckAndCrush.Instance().haveCrushed = true;
            onItemUsed();
        });
        showStrike(x, y);
    }
}
