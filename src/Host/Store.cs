/*
 * Values live in three dictionaries in memory, one for each kind; setting one only marks the store
 * as changed. The constructor loads the file, and Save or SaveSoon write it out when something has
 * changed or the last writing failed. Saving is raised before that, so what its handlers set is
 * written along.
 */
namespace Host;

/// <summary>Texts, whole numbers and fractions under keys, kept in one file from run to run.</summary>
public sealed partial class Store
{
    private static Store? _player;
    private static string _folder = "";

    private readonly string _file;
    private Content _content = new();
    private bool _changed;

    /// <summary>The player's store, in the persistent folder.</summary>
    public static Store Player
    {
        get
        {
            if (_player is not null && _folder == Files.Persistent) return _player;
            // The store of the former folder waits for its writing and gives up its lock before
            // another folder's store takes its place.
            _player?.Release();
            _player = null;
            _player = new Store(Path.Combine(Files.Persistent, "player.json"));
            _folder = Files.Persistent;
            return _player;
        }
    }

    /// <summary>What has changed is about to be written out.</summary>
    public event Action? Saving;

    public Store(string file)
    {
        _file = file;
        Reload();
    }

    public string GetString(string key, string otherwise = "") => _content.Texts.GetValueOrDefault(key, otherwise);

    /// <summary>
    /// A key that holds another kind counts as missing: after Set("a", 5), GetFloat("a") gives 0.
    /// </summary>
    public int GetInt(string key, int otherwise = 0) => _content.Numbers.GetValueOrDefault(key, otherwise);

    public float GetFloat(string key, float otherwise = 0) => _content.Fractions.GetValueOrDefault(key, otherwise);

    public void Set(string key, string value) => Put(_content.Texts, key, value);

    public void Set(string key, int value) => Put(_content.Numbers, key, value);

    public void Set(string key, float value) => Put(_content.Fractions, key, value);

    public bool Has(string key) =>
        _content.Texts.ContainsKey(key) || _content.Numbers.ContainsKey(key) || _content.Fractions.ContainsKey(key);

    /// <summary>
    /// A single | lets all three removals run, where || would stop at the first that succeeds.
    /// </summary>
    public void Delete(string key) =>
        _changed |= _content.Texts.Remove(key) | _content.Numbers.Remove(key) | _content.Fractions.Remove(key);

    public void Clear()
    {
        _content = new Content();
        _changed = true;
    }

    // A key holds one value: setting another kind replaces it.
    private void Put<T>(Dictionary<string, T> kind, string key, T value)
    {
        // An equal value leaves the store unchanged, so nothing is written for it. Unlike ==, this
        // comparer also finds NaN equal to NaN.
        if (kind.TryGetValue(key, out T? old) && EqualityComparer<T>.Default.Equals(old, value)) return;
        Delete(key);
        kind[key] = value;
        _changed = true;
    }

    private sealed class Content
    {
        public Dictionary<string, string> Texts { get; init; } = [];
        public Dictionary<string, int> Numbers { get; init; } = [];
        public Dictionary<string, float> Fractions { get; init; } = [];

        /// <summary>
        /// SaveSoon writes from another thread while the game goes on changing the dictionaries, so
        /// it needs its own.
        /// </summary>
        public Content Copy() => new() { Texts = new(Texts), Numbers = new(Numbers), Fractions = new(Fractions) };
    }
}
