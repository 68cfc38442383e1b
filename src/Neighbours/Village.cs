using System.Diagnostics.CodeAnalysis;

namespace Neighbours;

/// <summary>
/// The game server: what the neighbours know, and what they answer. Each request is carried out as a whole before it is
/// answered. It needs no thread of its own: <see cref="Server"/> lends it one, and stepped runs call it themselves.
/// </summary>
public sealed class Village : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(0.5);

    private readonly Lock _turn = new();
    private readonly string _file;
    private readonly Dictionary<Type, Answer> _answers;

    public Village(string file)
    {
        _file = file;
        try
        {
            Wake();
        }
        catch
        {
            Book?.Dispose();
            throw;
        }
        Road = new(this);
        Post = new(this);
        Scores = new(this);
        Friends = new(this);
        Promises = new(this);
        Occasions = new(this);
        Life = new(this);
        Codes = new(this);
        _answers = typeof(Village).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Answer)) && !type.IsAbstract)
            .Select(type => (Answer)Activator.CreateInstance(type)!)
            .ToDictionary(answer => answer.Request);
        foreach (Answer answer in _answers.Values) answer.Village = this;
    }

    internal Book Book { get; private set; }
    internal VillageTime Time { get; private set; }

    /// <summary>The book was damaged in this run: the neighbours believe a player who says that they were friends.</summary>
    internal bool HasForgotten { get; private set; }

    internal Road Road { get; }
    internal Post Post { get; }
    internal Scores Scores { get; }
    internal Friends Friends { get; }
    internal Promises Promises { get; }
    internal Occasions Occasions { get; }
    internal Life Life { get; }
    internal Codes Codes { get; }
    internal Repeats Repeats { get; } = new();

    /// <summary>Lets days pass, for those who test what comes tomorrow.</summary>
    public void Skip(TimeSpan time)
    {
        lock (_turn) Time.Skip(time);
    }

    /// <summary>Keeps an account out, or lets it in again.</summary>
    public void Lock(int key, bool isLocked)
    {
        lock (_turn) Book.Write("update player set locked = $1 where key = $0", key, isLocked);
    }

    /// <summary>The replies to a request of whoever logs in under this key; some requests have none.</summary>
    public List<Message> Hear(int key, Message request)
    {
        lock (_turn)
        {
            try
            {
                if (!_answers.TryGetValue(request.GetType(), out Answer? answer)) return [];
                try
                {
                    return CarryOut(answer, request, key);
                }
                // Once in a run: what a new book doesn't mend is no damage.
                catch (Exception error) when (!HasForgotten && Book.IsDamage(error))
                {
                    Renew(error);
                    return CarryOut(answer, request, key);
                }
            }
            catch (Exception error)
            {
                ToolsFunctions.LogException(error);
                return [new SCGameState { status = E_GAME_STATE.SYS_ERROR }];
            }
        }
    }

    /// <summary>Closes the book. What another program still holds up ends with this one, as if it was killed.</summary>
    public void Dispose()
    {
        if (!_turn.TryEnter(Patience)) return;
        try
        {
            Book.Dispose();
        }
        finally
        {
            _turn.Exit();
        }
    }

    private List<Message> CarryOut(Answer answer, Message request, int key)
    {
        using Book.Transaction change = Book.Begin();
        List<Message> replies = [.. answer.To(request, key)];
        Time.Keep();
        change.Commit();
        return replies;
    }

    [MemberNotNull(nameof(Book), nameof(Time))]
    private void Wake()
    {
        // The game may have ended between the two steps of a rescue.
        HasForgotten = Rescue.Swap(_file);
        try
        {
            Read(new(_file));
        }
        catch (Exception error) when (Book.IsDamage(error))
        {
            Renew(error);
        }
    }

    [MemberNotNull(nameof(Book), nameof(Time))]
    private void Read(Book book)
    {
        Book = book;
        Time = new(book);
    }

    [MemberNotNull(nameof(Book), nameof(Time))]
    private void Renew(Exception error)
    {
        ToolsFunctions.LogError($"{_file} is damaged and is put aside: {error.Message}");
        // When there is no room for another one, the old book stays, and the next request tries again.
        Rescue.Fill(_file);
        Book?.Dispose();
        HasForgotten = Rescue.Swap(_file);
        Read(new(_file));
    }
}
