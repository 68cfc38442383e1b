namespace ClientCore;

/// <summary>The nodes of the level scene on which the board stands.</summary>
public static class BoardScene
{
    // The layer of the windows, and a place in the order of the board that nothing else has.
    private const int WindowLayer = 5, AboveEverything = 5;

    public static Node? Board => World.Find("board");
    public static Node? Grids => World.Find("board/grids");
    public static Node? Pieces => World.Find("board/pieces");

    /// <summary>All that belongs to the cells: their tiles, their pieces, and the taps and portals in front of these.</summary>
    public static Node[] Parts => [Grids!, Pieces!, World.Find("board/marks")!];

    /// <summary>Takes aside all that stands on the board, below one node, and leaves it empty.</summary>
    public static Node Clear()
    {
        var aside = new Node("leaving", Board);
        foreach (var part in Parts)
        {
            _ = new Node(part.Name, Board) { Layer = part.Layer };
            part.SetParent(aside);
            part.Name = "left";
        }
        return aside;
    }

    /// <summary>Puts an object at a place in the world, below a node and on its layer.</summary>
    public static void Place(Node? obj, Node? parent, Vector3 position)
    {
        if (!obj.Exists()) return;
        if (parent != null && obj.Parent != parent)
        {
            obj.SetParent(parent, keepWorld: false);
            obj.SetLayer(parent.Layer, withChildren: true);
        }
        obj.Position = position;
    }

    /// <summary>Draws an object above the board and the strip over it.</summary>
    public static void Lift(Node obj)
    {
        obj.SetLayer(WindowLayer, withChildren: true);
        obj.Order = DrawOrder.Default(AboveEverything);
    }
}
