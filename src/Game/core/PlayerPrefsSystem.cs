namespace ClientCore;

/// <summary>The player's key-value store, with arrays under numbered keys.</summary>
public sealed class PlayerPrefsSystem : TSingleton<PlayerPrefsSystem>
{
    private PlayerPrefsSystem() { }

    private static Store store => Store.Player;

    /// <summary>False when writing the store out failed; the value is kept and written with the next save.</summary>
    public bool SetString(string key, string value, bool isSaveImmediately)
    {
        store.Set(key, value);
        return !isSaveImmediately || Save();
    }

    public bool SetInt(string key, int value, bool isSaveImmediately)
    {
        store.Set(key, value);
        return !isSaveImmediately || Save();
    }

    public bool SetFloat(string key, float value, bool isSaveImmediately)
    {
        store.Set(key, value);
        return !isSaveImmediately || Save();
    }

    public string GetString(string key, string defaultValue) => store.GetString(key, defaultValue);

    public int GetInt(string key, int defaultValue) => store.GetInt(key, defaultValue);

    public float GetFloat(string key, float defaultValue) => store.GetFloat(key, defaultValue);

    public void SetValueList(string key, int[]? value, bool isSaveImmediately) => setList(SetInt, key, value, isSaveImmediately);

    public void SetValueList(string key, float[]? value, bool isSaveImmediately) => setList(SetFloat, key, value, isSaveImmediately);

    public void SetValueList(string key, string[]? value, bool isSaveImmediately) => setList(SetString, key, value, isSaveImmediately);

    public int[]? GetValueList(string key, int count, int defaultValue) => getList(GetInt, key, count, defaultValue);

    public float[]? GetValueList(string key, int count, float defaultValue) => getList(GetFloat, key, count, defaultValue);

    public string[]? GetValueList(string key, int count, string defaultValue) => getList(GetString, key, count, defaultValue);

    /// <summary>Writes the store out; false when that failed.</summary>
    public bool Save() => store.Save();

    /// <summary>Keeps a copy of what was last written out.</summary>
    public void BackUp() => store.BackUp();

    public void Clear() => store.Clear();

    public void DeletePref(string key) => store.Delete(key);

    public bool HasPref(string key) => store.Has(key);

    private void setList<T>(Func<string, T, bool, bool> set, string key, T[]? value, bool isSaveImmediately)
    {
        if (value == null) return;
        for (int i = 0; i < value.Length; i++) set(key + i, value[i], false);
        if (isSaveImmediately) Save();
    }

    private static T[]? getList<T>(Func<string, T, T> get, string key, int count, T defaultValue) =>
        count < 1 ? null : [.. Enumerable.Range(0, count).Select(i => get(key + i, defaultValue))];
}
