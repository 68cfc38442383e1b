/*
 * Describes one purchase by four fields, each left out while it holds its default, so a zero count
 * is not written.
 */
namespace vorlat.messages;

/// <summary>Reports a completed purchase.</summary>
public sealed class CSAddRechargeRecord : Message
{
    [Field(1)] public string rechargeID { get; set; } = "";
    [Field(2)] public double rechargeCount { get; set; }
    [Field(3)] public int productId { get; set; }
    [Field(4)] public int rechargeTime { get; set; }
}
