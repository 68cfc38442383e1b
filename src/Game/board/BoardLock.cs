namespace ClientCore;

/// <summary>A lock with many owners: it holds until the last of them has let go as often as he took it.</summary>
public sealed class BoardLock
{
    private readonly List<object> owners = [];

    public void Hold(object owner) => owners.Add(owner);

    public void Release(object owner) => owners.Remove(owner);

    public void Clear() => owners.Clear();

    public bool IsHeldBy(object owner) => owners.Contains(owner);

    /// <summary>Does anyone hold it?</summary>
    public static implicit operator bool(BoardLock held) => held.owners.Count > 0;
}
