using System.Globalization;
using System.Reflection;

namespace Host;

/// <summary>A call that a layout binds to an event: a public method of a component, with fixed arguments.</summary>
public sealed class LayoutCall(Component target, MethodInfo method, object?[] arguments)
{
    private const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public | BindingFlags.FlattenHierarchy;

    public Component Target { get; } = target;

    public void Invoke()
    {
        if (!Target.Alive) return;
        try { method.Invoke(Target, arguments); }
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
        foreach (MethodInfo method in target.GetType().GetMethods(Public))
        {
            if (method.Name != name) continue;
            ParameterInfo[] parameters = method.GetParameters();
            if (parameters.Length == words.Length && Arguments(parameters, words) is { } arguments)
                return new LayoutCall(target, method, arguments);
        }
        return null;
    }

    private static object?[]? Arguments(ParameterInfo[] parameters, string[] words)
    {
        var arguments = new object?[words.Length];
        for (int i = 0; i < words.Length; i++)
        {
            Type type = parameters[i].ParameterType;
            string word = words[i].Trim('\'');
            try { arguments[i] = type.IsEnum ? Enum.Parse(type, word) : Convert.ChangeType(word, type, CultureInfo.InvariantCulture); }
            catch (Exception e) when (e is FormatException or InvalidCastException or ArgumentException or OverflowException) { return null; }
        }
        return arguments;
    }
}
