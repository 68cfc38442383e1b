using System.Runtime.InteropServices;

namespace Host;

/// <summary>
/// The draw calls of a picture. What has the same texture is drawn together even if something else was painted in between,
/// as long as that lies beside it: first the pictures of all cards, then their texts.
/// </summary>
public sealed class DrawCalls
{
    private const int None = -1;

    private readonly List<Batch> _calls = new(64);
    private readonly List<Piece> _pieces = new(512);
    private readonly List<int> _last = new(64);
    private readonly List<uint> _corners = new(12288);

    /// <summary>A batch of the painter, the call that draws it, and the piece before it in the same call.</summary>
    private readonly record struct Piece(Batch Batch, int Call, int Before);

    public ReadOnlySpan<Batch> Calls => CollectionsMarshal.AsSpan(_calls);

    /// <summary>Three numbers of vertices a triangle, in the order of the calls.</summary>
    public ReadOnlySpan<uint> Corners => CollectionsMarshal.AsSpan(_corners);

    /// <summary>Takes over a picture. Its first corners, the ground, stay the first and have calls of their own.</summary>
    public void Gather(Painter painter, int ground = 0)
    {
        _calls.Clear();
        _pieces.Clear();
        _last.Clear();
        int callsOfGround = 0;
        foreach (ref readonly Batch batch in painter.Batches)
        {
            // The ground may end within a batch.
            int below = Math.Clamp(ground - batch.First, 0, batch.Count), above = batch.Count - below;
            if (below > 0)
            {
                Add(batch with { Count = below }, 0);
                callsOfGround = _calls.Count;
            }
            if (above > 0) Add(batch with { First = batch.First + below, Count = above }, callsOfGround);
        }
        Arrange(painter.Corners);
    }

    /// <summary>Adds a batch to one of the calls from the first given on, or gives it a new one.</summary>
    private void Add(in Batch batch, int first)
    {
        int call = Find(batch, first);
        if (call == None)
        {
            call = _calls.Count;
            _calls.Add(batch);
            _last.Add(None);
        }
        else _calls[call] = _calls[call].With(batch);
        _pieces.Add(new(batch, call, _last[call]));
        _last[call] = _pieces.Count - 1;
    }

    /// <summary>The earliest call that can take a batch in, since all that is drawn after it lies beside that.</summary>
    private int Find(in Batch batch, int first)
    {
        int found = None;
        for (int call = _calls.Count - 1; call >= first; call--)
        {
            if (_calls[call].Takes(batch.Texture, batch.Grey)) found = call;
            if (Meets(call, batch.Area)) break;
        }
        return found;
    }

    /// <summary>Does anything that the call draws lie there?</summary>
    private bool Meets(int call, in Bounds area)
    {
        if (!_calls[call].Area.Meets(area)) return false;
        for (int i = _last[call]; i != None; i = _pieces[i].Before)
            if (_pieces[i].Batch.Area.Meets(area)) return true;
        return false;
    }

    /// <summary>Gives each call its run of corners and copies those of its pieces there.</summary>
    private void Arrange(ReadOnlySpan<uint> corners)
    {
        int end = 0;
        foreach (ref Batch call in CollectionsMarshal.AsSpan(_calls))
        {
            call = call with { First = end };
            end += call.Count;
        }
        CollectionsMarshal.SetCount(_corners, end);
        Span<int> filled = stackalloc int[_calls.Count];
        foreach (ref readonly Piece piece in CollectionsMarshal.AsSpan(_pieces))
        {
            int place = _calls[piece.Call].First + filled[piece.Call];
            corners.Slice(piece.Batch.First, piece.Batch.Count).CopyTo(CollectionsMarshal.AsSpan(_corners)[place..]);
            filled[piece.Call] += piece.Batch.Count;
        }
    }
}
