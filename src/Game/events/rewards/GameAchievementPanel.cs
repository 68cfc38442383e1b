namespace ClientCore;

/// <summary>The tab of the deeds.</summary>
public sealed class GameAchievementPanel : WPanel
{
    [Layout] public UIWarpContent warpContent = null!;

    protected override void Fill()
    {
        updateAchieveInfo();
        GameStats.pageShow(GameStatsPage.Achievement_View);
    }

    /// <summary>Lists the deeds anew, from the first.</summary>
    public void updateAchieveInfo()
    {
        List<TableAchievement> deeds = Achievements.Current;
        warpContent.Fill<GameAchievementItem>(deeds.Count, (item, row) => item.Show(this, deeds[row]));
        warpContent.SetCurPositionByIndex(0);
    }
}
