/*
 * Pairs a numeric state code with two optional numbers, each left out when 0.
 */
namespace vorlat.messages;

/// <summary>The state codes of the server.</summary>
public enum E_GAME_STATE
{
    OK,
    INVALID,
    VERSION_OK,
    VERSION_FAILED,
    ACCOUNT_OK_INGAME,
    ACCOUNT_FAILED,
    ACCOUNT_OK_INCHARACTER,
    ACCOUNT_FAILED_PLAYER,
    CHARACTER_OK_INGAME,
    CHARACTER_NAME_EXIST,
    CHARACTER_NAME_ERROR,
    SERVER_FULL,
    ACCOUNT_ERROR,
    LOGIN_VERIFY_SIGN_FAILED,
    /// <summary>
    /// Set by hand: counting on from LOGIN_VERIFY_SIGN_FAILED, which is 13, would give 14.
    /// </summary>
    SYS_ERROR = 101,
}

/// <summary>A state code of the server.</summary>
public sealed class SCGameState : Message
{
    /// <summary>
    /// Required, so OK is written although it is 0, the default.
    /// </summary>
    [Required(1)] public E_GAME_STATE status { get; set; }
    [Field(2)] public int param1 { get; set; }
    [Field(3)] public int param2 { get; set; }
}
