namespace ClientCore;

public static class Gift
{
    /// <summary>Where the windows of the packs lie that the map offers.</summary>
    public const string GiftPath = "Prefabs/UI/Gift";
}
