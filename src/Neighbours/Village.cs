namespace Neighbours;

/// <summary>
/// The game server: what the neighbours know, and what they answer. Each request is carried out as a whole before it is
/// answered. It needs no thread of its own: <see cref="Server"/> lends it one, and stepped runs call it themselves.
/// </summary>
public sealed class Village : IDisposable
{
    private readonly Lock _door = new();
    private readonly Dictionary<Type, Answer> _answers;

    public Village(string file)
    {
        Book = OpenBook(file);
        Time = new(Book);
        Road = new(this);
        Post = new(this);
        Scores = new(this);
        Friends = new(this);
        Promises = new(this);
        Occasions = new(this);
        Life = new(this);
        Codes = new(Book);
        _answers = typeof(Village).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Answer)) && !type.IsAbstract)
            .Select(type => (Answer)Activator.CreateInstance(type)!)
            .ToDictionary(answer => answer.Request);
        foreach (Answer answer in _answers.Values) answer.Village = this;
    }

    internal Book Book { get; }
    internal VillageTime Time { get; }
    internal Road Road { get; }
    internal Post Post { get; }
    internal Scores Scores { get; }
    internal Friends Friends { get; }
    internal Promises Promises { get; }
    internal Occasions Occasions { get; }
    internal Life Life { get; }
    internal Codes Codes { get; }

    /// <summary>Lets days pass, for those who test what comes tomorrow.</summary>
    public void Skip(TimeSpan time)
    {
        lock (_door) Time.Skip(time);
    }

    /// <summary>Keeps an account out, or lets it in again.</summary>
    public void Lock(int key, bool isLocked)
    {
        lock (_door) Book.Write("update player set locked = $1 where key = $0", key, isLocked);
    }

    /// <summary>The replies to a request of whoever logs in under this key; some requests have none.</summary>
    public List<Message> Hear(int key, Message request)
    {
        lock (_door)
        {
            try
            {
                if (!_answers.TryGetValue(request.GetType(), out Answer? answer)) return [];
                using Book.Page page = Book.Open();
                List<Message> replies = [.. answer.To(request, key)];
                Time.Keep();
                page.Sign();
                return replies;
            }
            catch (Exception error)
            {
                ToolsFunctions.LogException(error);
                return [new SCGameState { status = E_GAME_STATE.SYS_ERROR }];
            }
        }
    }

    public void Dispose()
    {
        lock (_door) Book.Dispose();
    }

    // A book that nobody can read any more is put aside, and the neighbours begin a new one.
    private static Book OpenBook(string file)
    {
        try
        {
            return new(file);
        }
        catch (Microsoft.Data.Sqlite.SqliteException error) when (error.SqliteErrorCode is 11 or 26)
        {
            ToolsFunctions.LogError($"{file} cannot be read and is put aside: {error.Message}");
            File.Move(file, $"{file}.broken-{Clock.UtcNow:yyyyMMddHHmmss}", overwrite: true);
            return new(file);
        }
    }
}
