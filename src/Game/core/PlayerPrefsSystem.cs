namespace ClientCore;

/// <summary>The player's key-value store, with arrays under numbered keys.</summary>
public sealed class PlayerPrefsSystem : TSingleton<PlayerPrefsSystem>
{
    static PlayerPrefsSystem() => Singletons.OnReset(() => Store.Player.Finish());

    private PlayerPrefsSystem() { }

    private static Store Prefs => Store.Player;

    /// <summary>False when writing the store out failed; the value is kept and written with the next save.</summary>
    public bool SetString(string key, string value, bool isSaveImmediately)
    {
        Prefs.Set(key, value);
        return !isSaveImmediately || Save();
    }

    public bool SetInt(string key, int value, bool isSaveImmediately)
    {
        Prefs.Set(key, value);
        return !isSaveImmediately || Save();
    }

    public bool SetFloat(string key, float value, bool isSaveImmediately)
    {
        Prefs.Set(key, value);
        return !isSaveImmediately || Save();
    }

    public string GetString(string key, string defaultValue) => Prefs.GetString(key, defaultValue);

    public int GetInt(string key, int defaultValue) => Prefs.GetInt(key, defaultValue);

    public float GetFloat(string key, float defaultValue) => Prefs.GetFloat(key, defaultValue);

    public void SetValueList(string key, int[]? value, bool isSaveImmediately) => SetList(SetInt, key, value, isSaveImmediately);

    public void SetValueList(string key, float[]? value, bool isSaveImmediately) =>
        SetList(SetFloat, key, value, isSaveImmediately);

    public void SetValueList(string key, string[]? value, bool isSaveImmediately) =>
        SetList(SetString, key, value, isSaveImmediately);

    public int[]? GetValueList(string key, int count, int defaultValue) => GetList(GetInt, key, count, defaultValue);

    public float[]? GetValueList(string key, int count, float defaultValue) => GetList(GetFloat, key, count, defaultValue);

    public string[]? GetValueList(string key, int count, string defaultValue) => GetList(GetString, key, count, defaultValue);

    /// <summary>Keeps other copies of the game from the store; false while one has it.</summary>
    public bool Claim() => Prefs.Claim();

    /// <summary>What the player did last is not on the disk.</summary>
    public bool IsFailing => Prefs.Failing;

    /// <summary>Nothing that was set is still on its way to the disk.</summary>
    public bool IsWritten => Prefs.IsWritten;

    /// <summary>Whether the store was damaged, and what stands in for it.</summary>
    public Store.Condition Found => Prefs.Found;

    /// <summary>A text from the copy before the last one that was written.</summary>
    public string GetFormerString(string key) => Prefs.GetFormerString(key);

    /// <summary>Writes the store out; false when that failed.</summary>
    public bool Save() => Prefs.Save();

    /// <summary>Writes the store out while the game goes on.</summary>
    public void SaveSoon() => Prefs.SaveSoon();

    /// <summary>Keeps a copy of what was last written out; false when that failed.</summary>
    public bool BackUp() => Prefs.BackUp();

    public void Clear() => Prefs.Clear();

    public void DeletePref(string key) => Prefs.Delete(key);

    public bool HasPref(string key) => Prefs.Has(key);

    private void SetList<T>(Func<string, T, bool, bool> set, string key, T[]? value, bool isSaveImmediately)
    {
        if (value == null) return;
        for (int i = 0; i < value.Length; i++) set(key + i, value[i], false);
        if (isSaveImmediately) Save();
    }

    private static T[]? GetList<T>(Func<string, T, T> get, string key, int count, T defaultValue) =>
        count < 1 ? null : [.. Enumerable.Range(0, count).Select(i => get(key + i, defaultValue))];
}
