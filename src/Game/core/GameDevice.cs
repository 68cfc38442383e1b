namespace ClientCore;

/// <summary>What the login tells the server of the device.</summary>
public sealed class GameDevice : TSingleton<GameDevice>
{
    public string m_Udid = Device.Id;
    public string m_DeviceModel = "PC";
    public string m_OperatingSystem = Device.OperatingSystem;

    private GameDevice() { }
}
