namespace ClientCore;

/// <summary>A lock with many owners: it holds until the last of them has let go as often as he took it.</summary>
public sealed class BoardLock
{
    private readonly List<object> _owners = [];

    public void Hold(object owner) => _owners.Add(owner);

    public void Release(object owner) => _owners.Remove(owner);

    public void Clear() => _owners.Clear();

    public bool IsHeldBy(object owner) => _owners.Contains(owner);

    /// <summary>Does anyone hold it?</summary>
    public static implicit operator bool(BoardLock held) => held._owners.Count > 0;
}
