namespace GameTests.level_ui;

public class SceneryTests : BoardTest
{
    [Fact]
    public void The_levels_of_every_land_have_their_pictures()
    {
        Files.Shipped = Built;
        HashSet<string> seen = [];
        foreach (TableBigMap land in TableDB.Singleton.BigMapTable.Rows)
            for (int level = land.m_InitLevel; level < land.m_InitLevel + land.m_LevelCount; level++)
            {
                Level played = LevelManager.Singleton.GetLevel(level);
                foreach (string picture in (string[])[Scenery.Above(played), Scenery.Ground(played), Scenery.View(played)])
                {
                    if (seen.Add(picture)) Assert.NotNull(RTexture.LoadSprite(picture));
                }
            }
        Assert.Contains("game_bgtop_8", seen);
    }

    [Fact]
    public void A_duel_is_fought_on_the_same_ground_everywhere()
    {
        Files.Shipped = Built;
        LevelManager.Singleton.m_IsBattleMap = true;
        Assert.Equal("game_bgbottom", Scenery.Ground(LevelManager.Singleton.GetLevel(112)));
    }
}
