namespace ClientCore;

/// <summary>
/// The server time, in seconds, at which the record was last written. It never goes back with the clock: the newest record
/// would look older than the copy that the server holds, and be replaced by it.
/// </summary>
public sealed class SaveTimeSetting : ISettingInterface
{
    private int _lastSaveTime;

    public int GetLastSaveTime() => _lastSaveTime;

    public void Parse(string s) => _lastSaveTime = s == "" ? 0 : StringUtils.StringToInt(s);

    /// <summary>Writing the time is what stamps it: the stored text always tells when it was written.</summary>
    public string Format()
    {
        _lastSaveTime = Math.Max(_lastSaveTime, SystemTime.Singleton.ServerTimeSecond);
        return _lastSaveTime.ToString();
    }

    public void Clear() => _lastSaveTime = 0;
}
