namespace ClientCore;

// Texts that the player sees.
public static partial class ToolsFunctions
{
    /// <summary>An amount as short as it fits beside its icon: 99999, then 123k.</summary>
    public static string SilverOrDiamondText(long quantity) => quantity < 100000
        ? quantity.ToString()
        : $"{quantity / 1000}{TDictionary.SGetString(TEXTINFO_TYPE.TEN_THOUSAND)}";

    /// <summary>The name, or a made-up one for a player who has none yet.</summary>
    public static string GetUserName(string? username, long userid) => string.IsNullOrEmpty(username)
        ? TDictionary.SGetString(TEXTINFO_TYPE.DEFAULT_USER_NAME, [(ushort)userid])
        : username;
}
