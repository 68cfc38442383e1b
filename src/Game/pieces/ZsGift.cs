namespace ClientCore;

/// <summary>A present beside the winter road. Only the reindeer opens it.</summary>
public sealed class ZsGift : BaseObstacle
{
    public ZsGift(int x, int y) : base(x, y, 1)
    {
        name = "zsgift";
        layer = "middle";
        isObstacle = false;
        disappearTime = 0;
        id = 301;
        showPicture("zs_yuansu_gift");
    }

    public override bool canMatch => false;

    public override bool takes(BaseItem tool) => false;

    public override void onCrush(string origin) { }

    /// <summary>The reindeer has come to it.</summary>
    public void openGift(int credit)
    {
        // First, so that the score leaves it room.
        WeeklyMatchXMAS.earn(credit, x, y);
        base.onCrush("");
        EffectManager.playZsGiftCrushEffect(Place);
        onDisappear();
    }
}
