using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Host;

// The file: written whole, with the one before it kept beside it.
public sealed partial class Store
{
    private const int RetryAfter = 1000;

    private static readonly JsonSerializerOptions Form = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        RespectNullableAnnotations = true,
        Converters = { new TextPieces() }
    };

    private Content? _next;
    private Task _writing = Task.CompletedTask;
    private volatile bool _failed;
    private long _nextTry;

    // The file on the disk is damaged: it must not take the place of the copy before it.
    private volatile bool _keepsFormer;

    /// <summary>What reading the file has found.</summary>
    public enum Condition
    {
        Good,

        /// <summary>It was damaged; the copy before it stands in.</summary>
        Older,

        /// <summary>It was damaged, and there is no copy: the store begins empty.</summary>
        Lost,
    }

    public Condition Found { get; private set; }

    /// <summary>What was set last is not on the disk. It is tried again by itself.</summary>
    public bool Failing => _failed;

    /// <summary>
    /// Whether all that was set is on the disk. A stepped run waits for it: nothing there
    /// depends on how quick the disk is.
    /// </summary>
    public bool IsWritten
    {
        get
        {
            if (Clock.Date != null) Finish();
            return !_changed && _writing.IsCompleted && !_failed;
        }
    }

    private string Former => _file + ".former";

    /// <summary>
    /// Forgets what has not been saved and reads the file again, or the copy before it when the file is damaged.
    /// </summary>
    public void Reload()
    {
        Finish();
        _changed = false;
        (_content, Found, _keepsFormer) = (new Content(), Condition.Good, false);
        if (File.Exists(_file))
        {
            if (Read(_file) is { } content)
            {
                _content = content;
                return;
            }
            Try("kept aside", () => File.Move(_file, $"{_file}.broken-{DateTime.UtcNow:yyyyMMddHHmmss}", overwrite: true));
            Found = Condition.Lost;
        }
        // Also when the file has gone, as a kill between these steps leaves it.
        if (!File.Exists(Former) || Read(Former) is not { } former) return;
        (_content, Found) = (former, Condition.Older);
        Try("restored", () => Files.Replace(_file, File.ReadAllBytes(Former)));
    }

    /// <summary>
    /// A text as the file held it before it was last written, for who cannot use the present one. The next writing mends the
    /// file and leaves that copy as it is.
    /// </summary>
    public string GetFormerString(string key)
    {
        Finish();
        _keepsFormer = true;
        return File.Exists(Former) && Read(Former) is { } former ? former.Texts.GetValueOrDefault(key, "") : "";
    }

    /// <summary>Writes the store out when it has changed; false when that failed, and the next call tries again.</summary>
    public bool Save()
    {
        Finish();
        if (_taken) return false;
        if (_changed) Saving?.Invoke();
        if (_changed || _failed) Write(_content);
        _changed = false;
        return !_failed;
    }

    /// <summary>Writes the store out while the game goes on. What fails is tried again with a later call.</summary>
    public void SaveSoon()
    {
        if (_taken) return;
        if (!_changed && (!_failed || Environment.TickCount64 < _nextTry)) return;
        if (_changed) Saving?.Invoke();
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
            Files.Replace(_file, JsonSerializer.SerializeToUtf8Bytes(content, Form), _keepsFormer ? null : Former);
            _failed = _keepsFormer = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _nextTry = Environment.TickCount64 + RetryAfter;
            _failed = true;
            Log.Error($"{_file} cannot be written: {error.Message}");
        }
    }

    private static Content? Read(string file)
    {
        try { return JsonSerializer.Deserialize<Content>(File.ReadAllBytes(file), Form); }
        catch (JsonException error)
        {
            Log.Error($"{file} cannot be read: {error.Message}");
            return null;
        }
    }

    private bool Try(string what, Action work)
    {
        try { work(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{_file} cannot be {what}: {error.Message}");
            return false;
        }
        return true;
    }
}
