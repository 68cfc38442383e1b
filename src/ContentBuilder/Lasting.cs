using Host;

namespace ContentBuilder;

/// <summary>
/// Kinds that need only some folders, this program and the host: they are built again when one of these has changed,
/// not with every line of the game.
/// </summary>
public sealed class Lasting(string name, string[] folders, params IKind[] kinds) : IKind
{
    public string Name => name;

    public void Build(Workshop workshop)
    {
        string version = $"{typeof(Lasting).Module.ModuleVersionId} {typeof(AtlasPage).Module.ModuleVersionId}";
        workshop.RunOnce(name, version, folders, () =>
        {
            foreach (IKind kind in kinds) kind.Build(workshop);
        });
    }
}
