/*
 * Holds one pet as nine numbers, of which the first two are written even at 0.
 */
namespace vorlat.messages;

/// <summary>One owned pet and what it wears.</summary>
public sealed class Pet : Message
{
    [Required(1)] public int id { get; set; }
    [Required(2)] public int isPlay { get; set; }
    /// <summary>
    /// From here on a 0 is left out, and the reader gets it back as the default.
    /// </summary>
    [Field(3)] public int lastCollectTime { get; set; }
    [Field(4)] public int isCheckInManual { get; set; }
    [Field(5)] public int likingDegree { get; set; }
    [Field(6)] public int lastFeedTime { get; set; }
    [Field(7)] public int hatItemID { get; set; }
    [Field(8)] public int glassItemID { get; set; }
    [Field(9)] public int decorItemID { get; set; }
}
