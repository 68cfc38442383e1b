namespace vorlat.messages;

/// <summary>The server's verdict on an account.</summary>
public enum E_USER_DENIAL_TYPE
{
    COMMON,
    LOCKED,
}

/// <summary>Tells that the account is locked.</summary>
public sealed class SCUserDenial : Message
{
    [Required(1)] public E_USER_DENIAL_TYPE type { get; set; }
}
