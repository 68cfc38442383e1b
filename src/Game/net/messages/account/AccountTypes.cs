namespace vorlat.messages;

/// <summary>The kinds of users.</summary>
public enum E_USER_TYPE
{
    NORMAL,
    GUEST,
    GM,
}

/// <summary>How a login ended.</summary>
public enum E_LOGIN_RESPONSE
{
    FAILED,
    SUCCESSED_NEW,
    SUCCESSED_EXIST,
}
