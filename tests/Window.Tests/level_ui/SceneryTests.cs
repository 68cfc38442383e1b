/*
 * Checks which background pictures Scenery picks for a level, a map or a duel, and that those for
 * the levels of the lands can be loaded. The tests read the built game files, so they set
 * Files.Shipped before asking for a level.
 */
namespace GameTests;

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
                    // Levels share pictures, so only the first sight of a name loads it.
                    if (seen.Add(picture)) Assert.NotNull(RTexture.LoadSprite(picture));
                }
            }
        // Fails if the tables were empty and the loops above checked nothing.
        Assert.Contains("game_bgtop_8", seen);
    }

    /// <summary>The numbers are levels; 0 is the map of a player who has come as far as the harvest.</summary>
    [Theory]
    [InlineData(1, "sides")]
    [InlineData(35, "game_bgtop_3_sides")]
    [InlineData(11001, "week_winter_sides")]
    [InlineData(20001, "sides")]
    [InlineData(0, "game_bgtop_3_sides")]
    public void What_stands_beside_the_game_belongs_to_the_place(int level, string picture)
    {
        Files.Shipped = Built;
        // Stands for the player's progress, so the map in case 0 must show the same sides as level
        // 35.
        LevelManager.Singleton.m_CurLevel = 35;
        if (level == 0) Scene.Singleton.EnterMap();
        else Scene.Singleton.EnterLevel(level);

        Assert.Equal(picture, Scenery.Beside());
    }

    [Fact]
    public void A_duel_is_fought_on_the_same_ground_everywhere()
    {
        Files.Shipped = Built;
        // The flag alone decides here: level 112 is asked for as usual, yet gets the ground of a
        // duel.
        LevelManager.Singleton.m_IsBattleMap = true;
        Assert.Equal("game_bgbottom", Scenery.Ground(LevelManager.Singleton.GetLevel(112)));
    }
}
