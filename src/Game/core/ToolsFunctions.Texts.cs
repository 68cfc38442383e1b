namespace ClientCore;

// Texts that the player sees.
public static partial class ToolsFunctions
{
    /// <summary>The first amount that is not written in full.</summary>
    public const int Shortened = 100_000;

    /// <summary>An amount as short as it fits beside its icon: 99999, then 123k.</summary>
    public static string SilverOrDiamondText(long quantity) => quantity switch
    {
        < Shortened => quantity.ToString(),
        < 1_000_000 => quantity / 1000 + TDictionary.SGetString(TEXTINFO_TYPE.TEN_THOUSAND),
        _ => $"{quantity / 1_000_000}.{quantity / 100_000 % 10}{TDictionary.SGetString(TEXTINFO_TYPE.MILLION)}",
    };

    /// <summary>The name, or a made-up one for a player who has none yet.</summary>
    public static string GetUserName(string? username, long userid) => string.IsNullOrEmpty(username)
        ? TDictionary.SGetString(TEXTINFO_TYPE.DEFAULT_USER_NAME, [(ushort)userid])
        : username;
}
