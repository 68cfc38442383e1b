namespace ClientCore;

/// <summary>An entry of the board: type 1 gives pieces at random, 2 its queue first, 3 is a tap; below 1 gives nothing.</summary>
public sealed class PortType
{
    public Vector2 position { get; set; }
    public int type { get; set; }
    public List<int> pieces { get; set; } = [];
    public List<int> counts { get; set; } = [];

    /// <summary>A copy whose queue can be used up.</summary>
    public PortType Copy() => new() { position = position, type = type, pieces = [.. pieces], counts = [.. counts] };
}

/// <summary>Two cells joined: what falls into the first comes out of the second.</summary>
public sealed class PortalType
{
    public Vector2 portal_in { get; set; }
    public Vector2 portal_out { get; set; }
    public bool isHidden { get; set; }
}

/// <summary>Buried items of one kind and the corners of the places where they may lie: from, to, from, to ...</summary>
public sealed class HiddenType
{
    public List<Point> list = [];
    public int count { get; set; }
    public int type { get; set; }
}
