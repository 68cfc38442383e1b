/*
 * Copies a tree of nodes in two passes that share a map from each original to its twin. Twin first
 * builds all nodes, rects and components asleep; TakeOver then fills the layout members, with
 * Translate turning references inside the tree towards the twins. Only after that is the copy hung
 * below its parent and roused, so Awake finds everything set.
 */
using System.Collections;

namespace Host;

public sealed partial class Node
{
    /// <summary>A copy with all below it and all references among them, at the same local place below a parent.</summary>
    public Node Copy(Node? parent = null, string? name = null)
    {
        Dictionary<object, object> twins = new(ReferenceEqualityComparer.Instance);
        Node copy = Twin(twins);
        copy.Name = name ?? $"{Name}(Clone)";
        // Needs the complete map: a component may refer to a node that comes later in the tree.
        foreach ((object original, object twin) in twins)
            if (original is Component from) TakeOver(from, (Component)twin, twins);
        if (parent is not null) copy.SetParent(parent, keepWorld: false);
        // Below a sleeping parent the copy stays asleep, as part of that template.
        if (parent is not { Asleep: true }) copy.Rouse();
        return copy;
    }

    private Node Twin(Dictionary<object, object> twins)
    {
        Node twin = new(Name, null, asleep: true)
        {
            Tag = Tag,
            _layer = _layer,
            Order = Order,
            Alpha = Alpha,
            _active = _active,
            _position = _position,
            _angles = _angles,
            _scale = _scale,
        };
        if (Rect is not null)
        {
            Rect.CopyTo(twin.AddRect());
            twins.Add(Rect, twin.Rect!);
        }
        twins.Add(this, twin);
        foreach (Component component in _components)
        {
            Component copy = LayoutMembers.Of(component.GetType()).Make();
            copy.Node = twin;
            // Added directly, not through Add, which would wake a component on a node that is not
            // asleep.
            twin._components.Add(copy);
            twins.Add(component, copy);
        }
        foreach (Node child in _children)
        {
            Node copy = child.Twin(twins);
            copy.Parent = twin;
            twin._children.Add(copy);
        }
        return twin;
    }

    private static void TakeOver(Component from, Component to, Dictionary<object, object> twins)
    {
        foreach (LayoutMembers.Member member in LayoutMembers.Of(from.GetType()).All)
        {
            object? value = member.Get(from);
            member.Set(to, member.PointsInward ? Translate(value, twins) : value);
        }
    }

    private static object? Translate(object? value, Dictionary<object, object> twins)
    {
        switch (value)
        {
            case null: return null;
            // Arrays must come before IList, which they implement too, as they cannot be created
            // without a length.
            case Array array:
                var copy = (Array)array.Clone();
                for (int i = 0; i < copy.Length; i++) copy.SetValue(Translate(copy.GetValue(i), twins), i);
                return copy;
            case IList list:
                var items = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (object? item in list) items.Add(Translate(item, twins));
                return items;
            case LayoutCall call: return twins.TryGetValue(call.Target, out object? target) ? call.For((Component)target) : call;
            // What lies outside the tree stays shared: an array of a child and an outside node
            // becomes the child's twin and that same outside node.
            default: return twins.GetValueOrDefault(value, value);
        }
    }
}
