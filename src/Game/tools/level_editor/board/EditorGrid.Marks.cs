namespace ClientCore;

// Entries and portals of a cell.
public sealed partial class EditorGrid
{
    public const int Plain = 1, Custom = 2, Tap = 3;

    private static readonly string[] PortMarks = ["", "entry", "entry_custom", "entry_tap"];

    public bool isPort;
    /// <summary>What comes in here.</summary>
    public EditorModelPort portType = new();
    /// <summary>The mark of the portal that begins or ends here; empty for none.</summary>
    public string portal = "";
    /// <summary>The cell belongs to a buried thing, or to a conveyor.</summary>
    public bool isHidden, isConveyor;

    public bool isEntry() => isPort;

    /// <summary>Fruit comes in here, or no longer.</summary>
    public void togglePort() => setPort(isPort ? 0 : Plain, []);

    /// <summary>These pieces come in first, one after the other. An entry of another kind stays as it is.</summary>
    public void setCustomPort(List<int> list)
    {
        if (!isPort || portType.type == Custom) setPort(Custom, list.Select(piece => new EditorModelPieceItem(0, piece, 1)));
    }

    /// <summary>These pieces come in, each as often as its number says against the others.</summary>
    public void setTapPort(Dictionary<int, int> list)
    {
        if (!isPort || portType.type == Tap)
            setPort(Tap, list.Select(piece => new EditorModelPieceItem(0, piece.Key, piece.Value)));
    }

    /// <summary>Type 0 closes the entry.</summary>
    public void setPort(int type, IEnumerable<EditorModelPieceItem> pieces)
    {
        isPort = type != 0;
        portType = new() { type = type, pieces = [.. pieces] };
        showPort();
    }

    public void showPort() => setPieceForLayer(EditorLayer.Entry, 0, PortMarks[portType.type]);

    public void setPortal(string type, Color color) => setMark(EditorLayer.Portal, portal = type, color);

    public string getPortal() => portal;

    public void removePortal() => setPortal("", Color.White);
}
