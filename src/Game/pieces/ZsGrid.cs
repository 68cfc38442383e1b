namespace ClientCore;

/// <summary>
/// A fish tank over four cells: every fifth hit lets five fish go. It never leaves the board, and nothing slides below it.
/// </summary>
public sealed class ZsGrid : BaseObstacle
{
    private const int Full = 5;

    /// <summary>Where the fish swim in the picture, in cells from its middle.</summary>
    private static readonly Vector2[] Places =
        [new(-0.1f, -0.3f), new(0.33f, -0.15f), new(-0.35f, 0.05f), new(0.1f, 0.15f), new(-0.06f, 0.4f)];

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
        // This is the lower left one of its cells.
        var middle = Place + new Vector3(Constants.gap / 2, Constants.gap / 2, 0);
        Common.resize(this, 0.92f, 1, 0.35f, Ease.OutBack);
        EffectManager.playTankEffect(middle);
        if (hp < Full) return;
        foreach (var place in Places) Fish.release(x, y, middle + new Vector3(place * Constants.gap, 0));
    }

    /// <summary>Each hit brings one fish more to be seen.</summary>
    private void fill() => showPicture(hp == Full ? "zs4grid" : $"zs4grid_{hp}");
}
