namespace Host;

public sealed partial class Node
{
    private bool _active = true;

    /// <summary>The node's own switch: off hides it and all below it.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || !Alive) return;
            _active = value;
            RefreshActive();
        }
    }

    /// <summary>On itself, and so is everything above it.</summary>
    public bool ActiveInHierarchy => IsActive && Alive;

    private bool IsActive { get; set; }

    private void RefreshActive()
    {
        bool active = _active && !Asleep && (Parent?.IsActive ?? true);
        if (active == IsActive) return;
        IsActive = active;
        Parent?.Arranged();
        // A callback may add or take away components and children: walk over what is there now.
        foreach (Component component in _components.ToArray()) component.FollowNode();
        foreach (Node child in _children.ToArray()) child.RefreshActive();
    }

    /// <summary>Takes the node and all below it out of the scene: absent at once, told at the end of the update.</summary>
    public void Destroy()
    {
        if (!Alive) return;
        Siblings.Remove(this);
        Parent?.Arranged();
        Die();
        World.Dying.Add(this);
    }

    private void Die()
    {
        Alive = false;
        foreach (Node child in _children) child.Die();
    }

    /// <summary>Tells the components that the node has gone.</summary>
    internal void Bury()
    {
        foreach (Component component in _components.ToArray()) component.Bury();
        foreach (Node child in _children) child.Bury();
    }

    /// <summary>Brings a copied tree to life: its references are set, so every component may run now.</summary>
    internal void Rouse()
    {
        if (Parent is null) World.Roots.Add(this);
        Open();
        Wake();
    }

    private void Open()
    {
        Asleep = false;
        IsActive = _active && (Parent?.IsActive ?? true);
        foreach (Node child in _children) child.Open();
    }

    private void Wake()
    {
        foreach (Component component in _components.ToArray()) component.Wake();
        foreach (Node child in _children.ToArray()) child.Wake();
    }
}

/// <summary>What delayed work can belong to; the work ends with it.</summary>
public interface ILife
{
    bool Alive { get; }
}

/// <summary>A life without a node: a level, a scene, the whole run.</summary>
public sealed class Life : ILife
{
    public bool Alive { get; private set; } = true;
    public void End() => Alive = false;
}

public static class LifeExtensions
{
    /// <summary>The one test for "is it there?": neither missing nor destroyed.</summary>
    public static bool Exists([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this ILife? life) => life is { Alive: true };
}
