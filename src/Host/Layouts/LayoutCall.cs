using System.Globalization;
using System.Reflection;

namespace Host;

/// <summary>A call that a layout binds to an event: a public method of a component, with fixed arguments.</summary>
public sealed class LayoutCall(Component target, MethodInfo method, object?[] arguments)
{
    private const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public | BindingFlags.FlattenHierarchy;

    public Component Target { get; } = target;

    /// <summary>As a layout writes it: "ToBack" or "Select(2)".</summary>
    public override string ToString() => arguments.Length == 0 ? method.Name : $"{method.Name}({string.Join(", ", arguments)})";

    /// <summary>
    /// Calls the method. One that takes an argument more than the layout gives learns what
    /// happened: a toggle's state, a touch.
    /// </summary>
    public void Invoke(object? what = null)
    {
        if (!Target.Alive) return;
        object?[] given = arguments;
        if (method.GetParameters() is var wanted && wanted.Length > given.Length)
            given = [.. given, wanted[^1].ParameterType.IsInstanceOfType(what) ? what : null];
        try { method.Invoke(Target, given); }
        catch (TargetInvocationException e) { Log.Exception(e.InnerException ?? e); }
    }

    internal LayoutCall For(Component target) => new(target, method, arguments);

    /// <summary>Finds the method that "ToBack" or "Select(true, 2)" means; none when the component has no such method.</summary>
    internal static LayoutCall? Find(Component target, string text)
    {
        int bracket = text.IndexOf('(');
        string name = bracket < 0 ? text : text[..bracket];
        string list = bracket < 0 ? "" : text[(bracket + 1)..text.LastIndexOf(')')].Trim();
        string[] words = list == "" ? [] : list.Split(',', StringSplitOptions.TrimEntries);
        LayoutCall? found = null;
        foreach (MethodInfo method in target.GetType().GetMember(name, MemberTypes.Method, Public))
        {
            int more = method.GetParameters().Length - words.Length;
            if (more is not (0 or 1) || Arguments(method.GetParameters(), words) is not { } arguments) continue;
            if (more == 0) return new LayoutCall(target, method, arguments);
            found ??= new LayoutCall(target, method, arguments);
        }
        return found;
    }

    private static object?[]? Arguments(ParameterInfo[] parameters, string[] words)
    {
        var arguments = new object?[words.Length];
        for (int i = 0; i < words.Length; i++)
        {
            Type type = parameters[i].ParameterType;
            string word = words[i].Trim('\'');
            try
            {
                arguments[i] = type.IsEnum
                    ? Enum.Parse(type, word)
                    : Convert.ChangeType(word, type, CultureInfo.InvariantCulture);
            }
            catch (Exception e) when (e is FormatException or InvalidCastException or ArgumentException or OverflowException)
            {
                return null;
            }
        }
        return arguments;
    }
}
