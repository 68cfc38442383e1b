namespace ClientCore;

/// <summary>A singleton that keeps texts in the player's store.</summary>
public abstract class TRecord<T> : TSingleton<T> where T : class
{
    protected TRecord() { }

    /// <summary>The text under the key, or the empty text.</summary>
    public string Load(string key) => PlayerPrefsSystem.Singleton.GetString(key, "");

    /// <summary>Stores the text and writes the store out at once; false when that failed.</summary>
    public bool Save(string sKey, string sValue) => PlayerPrefsSystem.Singleton.SetString(sKey, sValue, true);
}
