using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Host;

/// <summary>Texts, whole numbers and fractions under keys, kept in one file from run to run.</summary>
public sealed class Store
{
    private static readonly JsonSerializerOptions Form = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        RespectNullableAnnotations = true
    };
    private const int KeptBackups = 5;
    private const int RetryAfter = 1000;
    private static Store? s_player;
    private static string s_folder = "";

    private readonly string _file;
    private Content _content = new();
    private bool _changed;
    private Content? _next;
    private Task _writing = Task.CompletedTask;
    private volatile bool _failed;
    private long _nextTry;

    /// <summary>The player's store, in the persistent folder.</summary>
    public static Store Player
    {
        get
        {
            if (s_player is not null && s_folder == Files.Persistent) return s_player;
            s_player?.Finish();
            s_folder = Files.Persistent;
            return s_player = new Store(Path.Combine(s_folder, "player.json"));
        }
    }

    public Store(string file)
    {
        _file = file;
        Reload();
    }

    /// <summary>Forgets what has not been saved and reads the file again.</summary>
    public void Reload()
    {
        Finish();
        _content = new Content();
        _changed = false;
        if (!File.Exists(_file)) return;
        try
        {
            _content = JsonSerializer.Deserialize<Content>(File.ReadAllBytes(_file), Form) ?? new Content();
        }
        catch (JsonException error)
        {
            string aside = $"{_file}.broken-{DateTime.UtcNow:yyyyMMddHHmmss}";
            File.Move(_file, aside, overwrite: true);
            Log.Error($"{_file} cannot be read and is kept as {aside}: {error.Message}");
        }
    }

    public string GetString(string key, string otherwise = "") => _content.Texts.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) => _content.Numbers.GetValueOrDefault(key, otherwise);

    public float GetFloat(string key, float otherwise = 0) => _content.Fractions.GetValueOrDefault(key, otherwise);

    public void Set(string key, string value) => Put(_content.Texts, key, value);

    public void Set(string key, int value) => Put(_content.Numbers, key, value);

    public void Set(string key, float value) => Put(_content.Fractions, key, value);

    public bool Has(string key) =>
        _content.Texts.ContainsKey(key) || _content.Numbers.ContainsKey(key) || _content.Fractions.ContainsKey(key);

    public void Delete(string key) =>
        _changed |= _content.Texts.Remove(key) | _content.Numbers.Remove(key) | _content.Fractions.Remove(key);

    public void Clear()
    {
        _content = new Content();
        _changed = true;
    }

    /// <summary>Writes the store out when it has changed; false when that failed, and the next call tries again.</summary>
    public bool Save()
    {
        Finish();
        if (_changed || _failed) Write(_content);
        _changed = false;
        return !_failed;
    }

    /// <summary>Writes the store out while the game goes on. What fails is tried again with a later call.</summary>
    public void SaveSoon()
    {
        if (!_changed && (!_failed || Environment.TickCount64 < _nextTry)) return;
        _changed = false;
        _next = _content.Copy();
        _writing = _writing.ContinueWith(_ => WriteNext(), TaskScheduler.Default);
    }

    /// <summary>Waits until nothing is being written.</summary>
    public void Finish() => _writing.Wait();

    // Of several contents that wait, only the newest is written.
    private void WriteNext()
    {
        if (Interlocked.Exchange(ref _next, null) is { } content) Write(content);
    }

    private void Write(Content content)
    {
        try
        {
            Files.Replace(_file, JsonSerializer.SerializeToUtf8Bytes(content, Form));
            _failed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _nextTry = Environment.TickCount64 + RetryAfter;
            _failed = true;
            Log.Error($"{_file} cannot be written: {error.Message}");
        }
    }

    /// <summary>Keeps a copy of the file as it stands, and of the copies before it only the newest few.</summary>
    public void BackUp()
    {
        Finish();
        if (!File.Exists(_file)) return;
        try
        {
            File.Copy(_file, $"{_file}.backup-{Clock.UtcNow:yyyyMMddHHmmssfff}", overwrite: true);
            string folder = Path.GetDirectoryName(_file)!, name = Path.GetFileName(_file);
            string[] copies = [.. Directory.GetFiles(folder, name + ".backup-*").Order()];
            foreach (string old in copies.SkipLast(KeptBackups)) File.Delete(old);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{_file} cannot be backed up: {error.Message}");
        }
    }

    // A key holds one value: setting another kind replaces it.
    private void Put<T>(Dictionary<string, T> kind, string key, T value)
    {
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

        public Content Copy() => new() { Texts = new(Texts), Numbers = new(Numbers), Fractions = new(Fractions) };
    }
}
