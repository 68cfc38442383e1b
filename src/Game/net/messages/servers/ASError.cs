/*
 * Tells another server what failed and for which user; both fields are Required, so they are
 * written even at 0, where errCode names the first member.
 */
namespace vorlat.messages;

/// <summary>What can go wrong between servers.</summary>
public enum E_AGENT_ERROR
{
    E_AGENT_GET_CLIENT_FAILED,
    E_AGENT_CONNECT_FAILED,
    E_AGENT_TIMEOUT,
    E_AGENT_EXCEPTION,
    E_AGENT_RECV_MSG_IS_TOO_BIG,
    E_AGENT_RECV_STATUS_NOT_OK,
    E_AGENT_RECV_IS_NULL,
    E_AGENT_VERIFY_SIGN_ERROR,
    E_AGENT_RECHARGE_FAILED,
}

/// <summary>An error between servers.</summary>
public sealed class ASError : Message
{
    [Required(1)] public E_AGENT_ERROR errCode { get; set; }
    [Required(2)] public int userId { get; set; }
}
