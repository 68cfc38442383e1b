namespace ClientCore;

/// <summary>What an answer of the platform is about.</summary>
public enum CallBackType
{
    kInit = 1,
    kLogin = 2,
    kPay = 6,
    kLogout = 8,
    kShareBack = 11,
    kGetUserInformation = 21,
    kGetBrowseActive = 22,
    kHandleUrl = 26,
}
