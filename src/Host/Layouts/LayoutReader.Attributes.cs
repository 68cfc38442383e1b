/*
 * Applies the attributes of a layout element to its node and components. Set offers an attribute
 * to the node first, then to one component if it is written "Owner.member", else to the components
 * that know the word, and at last to a touch listener that it adds. SetMember turns the text into
 * a value at once where the text is enough. Calls, "#" names and toggle groups depend on other
 * nodes, so they go into _later as actions that look up _names and parents only when they run.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Host;

public sealed partial class LayoutReader
{
    /// <summary>Sets a property of the node, or a field of one of its components.</summary>
    private void Set(Node node, XAttribute attribute)
    {
        string name = attribute.Name.LocalName, text = attribute.Value;
        try
        {
            // The node's own words win over members of the same word: with a Rect, "size" goes to
            // the Rect, and a component's member of that word is reached only as "Owner.size".
            if (SetNode(node, name, text)) return;
            if (name.Split('.') is [var owner, var member])
            {
                // The owner is the exact class name, not that of a base class, and the first such
                // component is taken.
                if (node.Components.FirstOrDefault(component => component.GetType().Name == owner) is not { } named)
                    Fault(attribute, $"there is no {owner} here");
                else if (!SetMember(named, member, attribute)) Fault(attribute, $"{owner} has no {member}");
                return;
            }
            bool known = false;
            // No early exit: when two components know the word, both get the value.
            foreach (Component component in node.Components) known |= SetMember(component, name, attribute);
            if (!known && Listener(name) is { } listener)
            {
                // Once added, the listener is among the node's components, so an "up" after a
                // "down" finds the same PressCall in the loop above and adds no second one.
                node.Add(listener);
                known = SetMember(listener, name, attribute);
            }
            if (!known) Fault(attribute, $"nothing here has a {name}");
        }
        catch (Exception e) when (e is FormatException or OverflowException) { Fault(attribute, $"{name}: {e.Message}"); }
    }

    /// <summary>Any node can hear of touches: the component for it comes with the word.</summary>
    private static Component? Listener(string word) => word switch
    {
        "click" => new ClickCall(),
        "down" or "up" => new PressCall(),
        "dragBegin" or "drag" or "dragEnd" => new DragCall(),
        _ => null,
    };

    private static bool SetNode(Node node, string name, string text)
    {
        switch (name)
        {
            // Accepted without any effect here, so that these words are neither looked for in
            // components nor reported as unknown.
            case "class" or "bind" or "template" or "under" or "style": return true;
            case "name": node.Name = text; return true;
            case "tag": node.Tag = text; return true;
            case "layer": node.SetLayer(int.Parse(text), true); return true;
            case "active": node.Active = bool.Parse(text); return true;
            case "alpha": node.Alpha = LayoutValues.Number(text); return true;
            case "order": node.Order = (DrawOrder)LayoutValues.Read(typeof(DrawOrder), text)!; return true;
            case "turn": node.Angle = LayoutValues.Number(text); return true;
            case "scale": node.Scale = LayoutValues.Space(text, z: 1); return true;
            case "at" when node.Rect is { } rect:
                Vector3 place = LayoutValues.Space(text);
                node.LocalPosition = place;
                // The Rect takes only x and y; z is kept by LocalPosition alone.
                rect.Offset = new Vector2(place.X, place.Y);
                return true;
            case "at": node.LocalPosition = LayoutValues.Space(text); return true;
            case "size" when node.Rect is { } rect: rect.Size = LayoutValues.Vector(text); return true;
            case "pivot" when node.Rect is { } rect: rect.Pivot = LayoutValues.Vector(text); return true;
            case "anchor" when node.Rect is { } rect:
                float[] numbers = LayoutValues.Numbers(text);
                rect.AnchorMin = LayoutValues.Vector(text);
                // Four numbers such as 0, 0, 1, 1 put the far corner at (1, 1); with two, both
                // corners fall on one point.
                rect.AnchorMax = numbers.Length == 4 ? new Vector2(numbers[2], numbers[3]) : rect.AnchorMin;
                return true;
            default: return false;
        }
    }

    /// <summary>
    /// True means that the component has the member, even if its text turned out to be faulty or is
    /// only read later; Set then does not report the word as unknown.
    /// </summary>
    private bool SetMember(Component component, string name, XAttribute attribute)
    {
        if (LayoutMembers.Of(component.GetType()).Find(name) is not { } member) return false;
        string text = attribute.Value;
        // Comes before the test for "#", because LayoutCall also points inward and "#Name.Method"
        // would otherwise be taken for the name of a node.
        if (member.Type == typeof(LayoutCall))
            _later.Add(() => { if (FindCall(component.Node, attribute) is { } call) member.Set(component, call); });
        else if (text.StartsWith('#') && member.PointsInward) _later.Add(() => SetNamed(component, member, attribute));
        else if (member.Type == typeof(ToggleGroup)) _later.Add(() => member.Set(component, Group(component.Node, text)));
        else if (member.Type == typeof(Node))
        {
            if (Template.Exists(text)) member.Set(component, Template.Find(text)!.Node);
            else Fault(attribute, $"there is no template {text}");
        }
        else
        {
            try { member.Set(component, LayoutValues.Read(member.Type, text)); }
            catch (Exception e) when (e is FormatException or OverflowException) { Fault(attribute, $"{name}: {e.Message}"); }
        }
        return true;
    }

    /// <summary>"ToBack" is a method of the nearest component above that has it, "#Name.Method" one of a named node.</summary>
    private LayoutCall? FindCall(Node? from, XAttribute attribute)
    {
        string text = attribute.Value;
        if (text.StartsWith('#'))
        {
            // "#Menu.Select(2)" gives the node Menu and the text "Select(2)". An unknown name
            // leaves no node to start from, so the loop is skipped and the fault below is
            // reported.
            int dot = text.IndexOf('.');
            from = _names.GetValueOrDefault(text[1..dot]);
            text = text[(dot + 1)..];
        }
        // The search begins at the node itself and goes on through its parents, also for a named
        // node; within a node the order of its components decides.
        for (Node? node = from; node is not null; node = node.Parent)
            foreach (Component candidate in node.Components)
                // A button that calls "OnClick" means what it stands in: it would press itself for ever.
                if (candidate is not Button && LayoutCall.Find(candidate, text) is { } call) return call;
        Fault(attribute, $"no component above has a method {text}");
        return null;
    }

    /// <summary>The toggles of a layout that name the same group belong together; the group stands on the top node.</summary>
    private static ToggleGroup Group(Node node, string name)
    {
        while (node.Parent is not null) node = node.Parent;
        // Looks before it adds, so that the second toggle with a group's name joins the group that
        // the first one made.
        foreach (Component component in node.Components)
            if (component is ToggleGroup known && known.Name == name) return known;
        return (ToggleGroup)node.Add(new ToggleGroup { Name = name });
    }

    private void SetNamed(Component component, LayoutMembers.Member member, XAttribute attribute)
    {
        // An unknown name and a node without anything of the member's type end in the same fault,
        // and the member keeps what it had.
        if (_names.GetValueOrDefault(attribute.Value[1..]) is { } node && Fitting(member.Type, node) is { } value)
            member.Set(component, value);
        else Fault(attribute, $"{attribute.Value} gives no {member.Type.Name}");
    }
}
