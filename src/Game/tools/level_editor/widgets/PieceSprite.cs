using ClientCore;

namespace RaradAved.MapEditor;

/// <summary>Finds what a piece, an obstacle or a mark looks like, by its name.</summary>
internal static class PieceSprite
{
    /// <summary>The picture of the first folder that has one of that name.</summary>
    public static PictureFrame? Find(string name, params ReadOnlySpan<string> folders)
    {
        foreach (string folder in folders)
            if (name != "" && Template.Exists($"{folder}/{name}")
                && RPrefab.Load(folder, name)?.GetBelow<Sprite>()?.Frame is { } frame) return frame;
        return null;
    }
}
