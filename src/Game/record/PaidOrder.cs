namespace ClientCore;

/// <summary>Something that was bought for real money and delivered; it is not delivered again.</summary>
public sealed class PaidOrder
{
    public string id = "";
    public int product;
    public int price;

    /// <summary>In server seconds.</summary>
    public int time;

    /// <summary>Whether the server has been told.</summary>
    public bool isReported;
}
