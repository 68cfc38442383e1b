namespace Host;

public sealed partial class Node
{
    /// <summary>Adds a component; its <see cref="Component.Awake"/> runs inside the call.</summary>
    public T Add<T>() where T : Component, new() => (T)Add(new T());

    /// <summary>Adds a component that was made elsewhere.</summary>
    public Component Add(Component component)
    {
        if (!Alive) return component;
        _components.Add(component);
        component.Node = this;
        if (!Asleep) component.Wake();
        return component;
    }

    internal void Remove(Component component) => _components.Remove(component);

    /// <summary>The first component of a kind, class or interface, on this node; none when there is none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in _components)
            if (component is T found && component.Alive) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first of a kind on this node or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (Node? node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first of a kind on this node or below it, hidden ones included.</summary>
    public T? GetBelow<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (Node child in _children)
            if (child.GetBelow<T>() is { } found) return found;
        return null;
    }

    /// <summary>All of a kind on this node and below it in tree order, hidden ones included.</summary>
    public List<T> GetAll<T>() where T : class
    {
        List<T> found = [];
        Collect(found);
        return found;
    }

    private void Collect<T>(List<T> found) where T : class
    {
        foreach (Component component in _components)
            if (component is T match && component.Alive) found.Add(match);
        foreach (Node child in _children) child.Collect(found);
    }
}
