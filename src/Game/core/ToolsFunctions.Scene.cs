namespace ClientCore;

// What concerns the nodes of the scene.
public static partial class ToolsFunctions
{
    /// <summary>The scene's main camera.</summary>
    public static Camera? GetCurrentCamera() => Camera.Main;

    /// <summary>Puts a node, and if wished all below it, on a layer.</summary>
    public static void SetLayer(Node node, int layer, bool includeChild) => node.SetLayer(layer, includeChild);
}
