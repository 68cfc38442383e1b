namespace ClientCore;

/// <summary>Goes with every object of a pool: knows the loan, and how the template looks.</summary>
public sealed class PooledObject : Component
{
    private readonly List<(Node Own, Node Template)> _parts = [];

    /// <summary>Where it goes back to; none for a copy that was not made by a pool.</summary>
    public PrefabPool? Pool { get; private set; }

    /// <summary>Grows with every loan, so that a planned return can tell whether the loan that it meant still lasts.</summary>
    public int Loan { get; private set; }

    public bool IsParked { get; private set; }

    internal void Join(PrefabPool pool, Node template)
    {
        Pool = pool;
        Pair(Node, template);
    }

    internal void Park() => IsParked = true;

    /// <summary>Begins a loan: the object is again like its template.</summary>
    internal void Lend()
    {
        IsParked = false;
        Loan++;
        foreach (var (own, template) in _parts)
        {
            if (!own.Alive) continue;
            Tween.Cancel(own);
            RemoveGuests(own);
            if (own != Node) (own.LocalPosition, own.Active) = (template.LocalPosition, template.Active);
            (own.Scale, own.Angles, own.Alpha, own.Order) = (template.Scale, template.Angles, template.Alpha, template.Order);
        }
    }

    private void Pair(Node own, Node template)
    {
        _parts.Add((own, template));
        for (int i = 0; i < template.Children.Count; i++) Pair(own.Children[i], template.Children[i]);
    }

    // What somebody hung below the object during the last loan.
    private void RemoveGuests(Node own)
    {
        for (int i = own.Children.Count - 1; i >= 0; i--)
        {
            var child = own.Children[i];
            if (!_parts.Exists(part => part.Own == child)) child.Destroy();
        }
    }
}
