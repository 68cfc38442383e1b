namespace GameTests;

/// <summary>A new player's record, and the scene of the map.</summary>
public abstract class MapStage : WindowStage
{
    protected MapStage()
    {
        GameRecord.Singleton.Init();
        World.LoadScene("MainScene");
        Steps(1);
    }

    protected static UserSetting User => GameRecord.User;
}
