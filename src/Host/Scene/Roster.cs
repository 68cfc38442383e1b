namespace Host;

/// <summary>Components in the order in which they started; safe to add to while it is walked over.</summary>
internal sealed class Roster<T> where T : class
{
    private readonly List<T> _members = [];

    public int Count => _members.Count;
    public T this[int index] => _members[index];
    public void Add(T member) => _members.Add(member);

    /// <summary>Calls all that run, also after one that fails.</summary>
    public void Call(Action<T, float> call, float seconds = 0)
    {
        for (int i = 0; i < _members.Count; i++)
        {
            if (_members[i] is not Component { Running: true }) continue;
            try { call(_members[i], seconds); }
            catch (Exception e) { Log.Exception(e); }
        }
        Compact();
    }

    /// <summary>Lets go of those that are no more.</summary>
    public void Compact() => _members.RemoveAll(static member => member is Component { Alive: false });

    public void Clear() => _members.Clear();
}
