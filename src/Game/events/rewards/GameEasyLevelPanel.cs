namespace ClientCore;

/// <summary>The tab of the lands: how many stars each holds, and its chest.</summary>
public sealed class GameEasyLevelPanel : WPanel
{
    private const float RowsInView = 5.2f;
    private const int RowsAbove = 4;

    [Layout] public UIWarpContent warpContent = null!;

    /// <summary>Below the lands: how a chest is opened, or that all of them are.</summary>
    [Layout] public Node rule = null!, done = null!;

    protected override void Fill()
    {
        TableEasyLevel[] lands = [.. TableDB.Singleton.EasyLevelTable.Rows];
        warpContent.Fill<MapOverviewItem>(lands.Length, (item, row) => item.Show(this, lands[row]));
        // The land of the map stands in view, with others above it; but a chest that waits further up goes first.
        int first = Array.FindIndex(lands, MapOverviewItem.IsCurrent) - RowsAbove,
            chest = Array.FindIndex(lands, GameReward.IsChestReady);
        if (chest >= 0) first = Math.Min(first, chest);
        warpContent.SetCurPositionByIndex(Math.Clamp(first, 0, Math.Max(0, lands.Length - RowsInView)));
        showRule();
        GameStats.pageShow(GameStatsPage.StarCollect_Preview);
    }

    public void showRule()
    {
        rule.Active = TableDB.Singleton.EasyLevelTable.Rows.Any(GameReward.IsChestClosed);
        done.Active = !rule.Active;
    }
}
