/*
 * Carries an operator's request to the game server and the answer to it. One request class serves
 * all the operations: type chooses one and is written even at 0, while the other fields take no
 * bytes as long as they are empty or hold their initial value. The answer names its outcome in
 * type and has a requestId like the request.
 */
namespace vorlat.messages;

/// <summary>What an operator can do.</summary>
public enum E_GM_OPER_TYPE
{
    /// <summary>
    /// The position is the number on the wire, from ADD_MAIL as 0 to ADD_ACTIVITY_AWARD as 8, so a
    /// member put in between would change the meaning of those after it.
    /// </summary>
    ADD_MAIL,
    CLEAR_USER_DATA,
    SEARCH_USER_BY_GUID,
    SEARCH_USER_BY_ROUND_LEVEL,
    LOCK_ACCOUNT,
    RE_LOCK_ACCOUNT,
    ADD_GLOBAL_MAIL,
    SEARCH_USER_BY_ACCOUNT_ID,
    ADD_ACTIVITY_AWARD,
}

/// <summary>An operator's request to the game server.</summary>
public sealed class GSGMOperator : Message
{
    [Required(1)] public E_GM_OPER_TYPE type { get; set; }
    [Field(2)] public List<long> userid { get; } = [];
    [Field(3)] public string mailTitle { get; set; } = "";
    [Field(4)] public string mailContent { get; set; } = "";
    [Field(5)] public List<int> mailItem { get; } = [];
    [Field(6)] public int sendTime { get; set; }
    [Field(7)] public long requestId { get; set; }
    [Field(8)] public int beginlevel { get; set; }
    [Field(9)] public int endlevel { get; set; }
    [Field(10)] public long accountid { get; set; }
    [Field(11)] public string version { get; set; } = "";
    [Field(12)] public List<int> pid { get; } = [];
    [Field(13)] public List<int> mailItemCount { get; } = [];
    [Field(14)] public int itemflag { get; set; }
}

/// <summary>How an operator's request ended.</summary>
public enum E_GM_OPER_BACK_TYPE
{
    /// <summary>
    /// Numbered by position as well, 0 to 13; a reader whose enumeration lacks the number raises an
    /// error.
    /// </summary>
    MAIL_OK,
    MAIL_USER_ERROR,
    SEARCH_USER_BY_GUID_OK,
    SEARCH_USER_BY_GUID_ERROR,
    SEARCH_USER_BY_ROUND_LEVEL_OK,
    SEARCH_USER_BY_ROUND_LEVEL_ERROR,
    LOCK_ACCOUNT_OK,
    LOCK_ACCOUNT_ERROR,
    RE_LOCK_ACCOUNT_OK,
    RE_LOCK_ACCOUNT_ERROR,
    ADD_GLOBAL_MAIL_OK,
    ADD_GLOBAL_MAIL_ERROR,
    ADD_ACTIVITY_AWARD_OK,
    ADD_ACTIVITY_AWARD_ERROR,
}

/// <summary>The answer to an operator.</summary>
public sealed class SSGMOperatorBack : Message
{
    [Required(1)] public E_GM_OPER_BACK_TYPE type { get; set; }
    [Field(2)] public List<long> userid { get; } = [];
    [Field(3)] public long requestId { get; set; }
    [Field(4)] public List<PlayerData> playerData { get; } = [];
    [Field(5)] public List<RechargeRecordUser> rechargeData { get; } = [];
    [Field(6)] public int count { get; set; }
}
