using System.Text;

namespace Host;

/// <summary>One GET request: runs beside the game and is asked now and then how far it has come.</summary>
public sealed class Web
{
    private static readonly HttpClient Client = new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(5) })
    {
        Timeout = Timeout.InfiniteTimeSpan
    };

    private static int _running;

    private volatile byte[] _bytes = [];
    private volatile string? _error;
    private volatile bool _done;
    private volatile float _progress;
    private volatile int _received;
    private readonly CancellationTokenSource _cancel = new();

    private Web() { }

    /// <summary>Stepped runs answer requests themselves, within the call; no bytes are an error.</summary>
    public static Func<string, byte[]?>? Answer { get; set; }

    /// <summary>How long a server may keep silent, before its answer or in the midst of it.</summary>
    public static TimeSpan Patience { get; set; } = TimeSpan.FromMinutes(5);

    /// <summary>Is any request under way?</summary>
    internal static bool AnyRuns => Volatile.Read(ref _running) > 0;

    /// <summary>0 to 1; stays at 0 while the length is unknown.</summary>
    public float Progress => _progress;

    /// <summary>Bytes that have come so far.</summary>
    public int Received => _received;

    public bool Done => _done;

    /// <summary>Why it failed, once it is done; null when all is well.</summary>
    public string? Error => _error;

    /// <summary>What came, once it is done without an error.</summary>
    public byte[] Bytes => _bytes;

    public string Text => Encoding.UTF8.GetString(_bytes);

    /// <summary>Shows a web page in the player's browser; addresses of any other kind are not opened.</summary>
    public static void Show(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https")
            SDL.SDL3.SDL_OpenURL(uri.AbsoluteUri);
    }

    /// <summary>Asks for an http or https address; an answer longer than the limit is an error.</summary>
    public static Web Get(string address, int limit = 64 << 20)
    {
        var request = new Web();
        if (Answer != null)
        {
            byte[]? bytes = Answer(address);
            request.Finish(bytes ?? [], bytes == null ? "no answer" : null);
        }
        else if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" && uri.Host != "")
            _ = Task.Run(() => request.Load(uri, limit));
        else
            request.Finish([], $"\"{address}\" is no web address");
        return request;
    }

    public void Cancel() => _cancel.Cancel();

    private async Task Load(Uri address, int limit)
    {
        Interlocked.Increment(ref _running);
        try
        {
            _cancel.CancelAfter(Patience);
            using var answer = await Client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, _cancel.Token);
            answer.EnsureSuccessStatusCode();
            long length = answer.Content.Headers.ContentLength ?? 0;
            if (length > limit) throw new IOException("The answer is too long.");
            await using var stream = await answer.Content.ReadAsStreamAsync(_cancel.Token);
            var content = new MemoryStream((int)length);
            byte[] block = new byte[16384];
            while (await stream.ReadAsync(block, _cancel.Token) is > 0 and var count)
            {
                if (content.Length + count > limit) throw new IOException("The answer is too long.");
                content.Write(block, 0, count);
                _received += count;
                _cancel.CancelAfter(Patience);
                if (length > 0) _progress = (float)content.Length / length;
            }
            Finish(content.ToArray(), null);
        }
        catch (Exception error)
        {
            Finish([], error.Message);
        }
        finally
        {
            _cancel.CancelAfter(Timeout.InfiniteTimeSpan);
            Interlocked.Decrement(ref _running);
        }
    }

    private void Finish(byte[] bytes, string? error)
    {
        _bytes = bytes;
        _error = error;
        if (error == null) _progress = 1;
        _done = true;
    }
}
