/*
 * Carries out the bind words of a layout, which put a node or something on it into fields of
 * components higher up. Bind takes the words apart, Fill climbs from the node above until a
 * component has the field and a value fits it, and Put places a value at an index. Fitting chooses
 * by type, also for the "#" names in attributes.
 */
using System.Collections;
using System.Xml.Linq;

namespace Host;

public sealed partial class LayoutReader
{
    /// <summary>
    /// Puts a node, or the component of it that fits, into fields such as "m_btn" and "m_hint[5]" of components above.
    /// </summary>
    private void Bind(Node node, Node? above, XAttribute bind, Component? only = null)
    {
        foreach (string word in bind.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            int bracket = word.IndexOf('[');
            string name = bracket < 0 ? word : word[..bracket];
            // "m_hint[5]" gives m_hint and 5; -1 stands for a field that takes the value itself.
            int index = bracket < 0 ? -1 : int.Parse(word[(bracket + 1)..^1]);
            if (!Fill(node, above, name, index, only)) Fault(bind, $"no component above has a field {name} for it");
        }
    }

    private static bool Fill(Node node, Node? above, string name, int index, Component? only)
    {
        for (; above is not null; above = above.Parent)
            foreach (Component component in above.Components)
            {
                // Only the exact member name counts here, not the word that attributes may use.
                if (LayoutMembers.Of(component.GetType()).All.FirstOrDefault(known => known.Name == name) is not { } member)
                    continue;
                Type wanted = index < 0 ? member.Type : member.Type.GetElementType() ?? member.Type.GetGenericArguments()[0];
                object? value = only is not null && wanted.IsInstanceOfType(only) ? only : Fitting(wanted, node);
                // A field of the right name but the wrong type does not end the search; one
                // further up may still fit.
                if (value is null) continue;
                // Put may return a new array or list, so its result has to be set again.
                member.Set(component, index < 0 ? value : Put(member.Get(component), member.Type, wanted, index, value));
                return true;
            }
        return false;
    }

    private static object? Fitting(Type wanted, Node node)
    {
        if (wanted == typeof(Node)) return node;
        if (wanted == typeof(Rect)) return node.Rect;
        return node.Components.FirstOrDefault(wanted.IsInstanceOfType);
    }

    /// <summary>The array or list with a value at an index, made longer where needed.</summary>
    private static object Put(object? all, Type type, Type item, int index, object value)
    {
        if (type.IsArray)
        {
            Array old = all as Array ?? Array.CreateInstance(item, 0);
            // An array of 2 with index 5 becomes one of 6, with places 2 to 4 left empty; a longer
            // one keeps its length.
            var array = Array.CreateInstance(item, Math.Max(old.Length, index + 1));
            old.CopyTo(array, 0);
            array.SetValue(value, index);
            return array;
        }
        IList list = all as IList ?? (IList)Activator.CreateInstance(type)!;
        while (list.Count <= index) list.Add(null);
        list[index] = value;
        return list;
    }
}
