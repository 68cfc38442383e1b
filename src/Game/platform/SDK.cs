namespace ClientCore;

/// <summary>The game's access to the platform on which it runs.</summary>
public sealed partial class SDK : TSingleton<SDK>
{
    private SDK()
    {
    }

    public string getChannel() => "test";

    public int getStatsID() => 0;

    public void sendInformationToPlatform(string type, string time)
    {
    }
}
