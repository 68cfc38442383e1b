namespace ClientCore;

// What concerns the nodes of the scene.
public static partial class ToolsFunctions
{
    /// <summary>The scene's main camera; while it rests behind a blur, the one that shows what stands above.</summary>
    public static Camera? GetCurrentCamera() => Camera.Main ?? UICameraEffect.Singleton?.hlCamera;

    /// <summary>Puts a node, and if wished all below it, on a layer.</summary>
    public static void SetLayer(Node node, int layer, bool includeChild) => node.SetLayer(layer, includeChild);
}
