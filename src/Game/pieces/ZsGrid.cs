namespace ClientCore;

/// <summary>
/// A fish tank over four cells: every fifth hit lets five fish go. It never leaves the board, and nothing slides below it.
/// </summary>
public sealed class ZsGrid : BaseObstacle
{
    private const int Full = 5, FishCount = 5;

    public ZsGrid(int x, int y) : base(x, y, Full)
    {
        name = "zs4grid";
        layer = "middle";
        isObstacle = false;
        id = 271;
        fill();
    }

    public override bool canMatch => false;

    public override bool takes(BaseItem tool) => tool is not Switch;

    /// <summary>A finger finds it in each of its cells.</summary>
    public override void refreshComponent()
    {
        base.refreshComponent();
        if (m_piece?.Get<Area>() is not { } area) return;
        area.Size = new(2 * Constants.gap, 2 * Constants.gap);
        area.Center = new(Constants.gap / 2, Constants.gap / 2);
    }

    public override void onNormalAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        hp = hp > 1 ? hp - 1 : Full;
        fill();
        if (hp < Full) return;
        // This is the lower left one of its cells; the fish jump out of the middle.
        var middle = Common.getPiecePosition(x, y) + new Vector3(Constants.gap / 2, Constants.gap / 2, 0);
        for (int i = 0; i < FishCount; i++) Fish.release(x, y, middle);
    }

    /// <summary>Each hit brings one fish more to be seen.</summary>
    private void fill() => showPicture(hp == Full ? "zs4grid" : $"zs4grid_{hp}");
}
