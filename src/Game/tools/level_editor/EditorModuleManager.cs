namespace ClientCore;

/// <summary>Modules in the order in which they read and write the level; they find each other here.</summary>
public sealed class EditorModuleManager
{
    public readonly List<EditorModuleBase> modules = [];

    public void AddModule<T>(T module) where T : EditorModuleBase => modules.Add(module);

    /// <summary>The first module of that class; none before it is registered.</summary>
    public T? GetModule<T>() where T : EditorModuleBase => modules.OfType<T>().FirstOrDefault();

    public void RemoveModule<T>() where T : EditorModuleBase
    {
        if (GetModule<T>() is { } module) modules.Remove(module);
    }
}
