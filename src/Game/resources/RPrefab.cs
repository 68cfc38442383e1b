namespace ClientCore;

/// <summary>Loads templates, copies them, and finds and destroys what stands in the scene.</summary>
public static class RPrefab
{
    public const string kPrefabPath = "Prefabs/";
    public const string kPreFabEffectPath = "Prefabs/Effects/";
    public const string kPreFabTexturePath = "Prefabs/Textures/";
    public const string kPreFabAnimationPath = "Prefabs/Animations";
    public const string kPreFabDecroAnimPath = "Prefabs/Animations/shizhuang";
    public const string kPreFabObjectPath = "Prefabs/Objects";
    public const string kPreFabUIPath = "Prefabs/UI";
    public const string kPreFabMapItemPath = "Prefabs/UI/LevelBtnItem";
    public const string kPreFabMapEditorPath = "Prefabs/MapEditor";

    /// <summary>The template's node, to be copied; none, and a log line of the host, when there is no such template.</summary>
    public static Node? Load(string path, string name) =>
        RBundleManager.Singleton.LoadResource<Template>(RResource.Fullname(path, name))?.Node;

    /// <summary>A copy of a template below a parent, placed like the template.</summary>
    public static Node? Instantiate(string path, string name, Node? parent) => Instantiate(Load(path, name), parent);

    /// <summary>A copy below a parent, placed like the original.</summary>
    public static Node? Instantiate(Node? original, Node? parent) => original?.Copy(parent);

    /// <summary>A copy at a place in the world.</summary>
    public static Node? Instantiate(Node? original, Vector3 position, Vector3 angles)
    {
        var copy = original?.Copy();
        if (copy != null) (copy.Position, copy.Angles) = (position, angles);
        return copy;
    }

    /// <summary>The one node that carries the tag.</summary>
    public static Node? Find(string tagname) => World.FindTag(tagname);

    /// <summary>The first node of that name that carries the tag.</summary>
    public static Node? Find(string tagname, string name) => World.FindTag(tagname, name);

    public static void Destroy(Node? obj) => obj?.Destroy();
}
