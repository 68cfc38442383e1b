namespace ClientCore;

/// <summary>The ways to pay that a channel has.</summary>
public enum SDK_SUPPORTED_PAY_TYPE
{
    NONE,
    CHANNEL,
    REZORUZ,
    MIXED,
}
