using ClientCore;

namespace AudioEditor;

/// <summary>A list of any length: it has rows only for what can be seen, and fills them anew while it scrolls.</summary>
public sealed class ScrollItems : Component, IUpdate
{
    private const float Edge = 4, Gap = 2;

    /// <summary>What is scrolled; its first child is the model of a row.</summary>
    [Layout] public Node m_Content = null!;

    private readonly List<Node> _cells = [];
    private string[] _names = [];
    private string _chosen = "";
    private int _first;

    /// <summary>What a row says, by its name.</summary>
    public Func<string, string> Text { get; set; } = static name => name;

    /// <summary>What a row tells about itself while the mouse rests on it; most tell nothing.</summary>
    public Func<string, string> Hint { get; set; } = static _ => "";

    public Action<Node>? Clicked { get; set; }

    /// <summary>The name of the marked row. It is scrolled to when it is out of sight.</summary>
    public string Chosen
    {
        get => _chosen;
        set
        {
            _chosen = value;
            Reveal(value);
            Refresh();
        }
    }

    private Node Template => m_Content.Children[0];
    private float Step => Template.Rect!.Size.Y + Gap;
    private float Height => Node.Rect!.Extent.Y;

    public void Fill(IEnumerable<string> all)
    {
        _names = [.. all];
        m_Content.Rect!.Size = m_Content.Rect.Size with { Y = 2 * Edge + _names.Length * Step - Gap };
        ScrollTo(m_Content.Rect.Offset.Y);
        Refresh();
    }

    /// <summary>Scrolls to a row that is out of sight.</summary>
    public void Reveal(string name)
    {
        int number = Array.IndexOf(_names, name);
        if (number < 0) return;
        float middle = Edge + number * Step + Step / 2, from = m_Content.Rect!.Offset.Y;
        if (middle - Step / 2 >= from && middle + Step / 2 <= from + Height) return;
        ScrollTo(middle - Height / 2);
    }

    /// <summary>Scrolls to a place below the first row, or to the end.</summary>
    public void ScrollTo(float place)
    {
        float end = Math.Max(0, m_Content.Rect!.Size.Y - Height);
        m_Content.Rect.Offset = m_Content.Rect.Offset with { Y = Math.Clamp(place, 0, end) };
    }

    /// <summary>Writes what can be seen anew.</summary>
    public void Refresh()
    {
        _first = First();
        for (int i = _first; i < _first + _cells.Count; i++) Show(_cells[i % _cells.Count], i);
        ToolScreen.LookAgain();
    }

    public void Update()
    {
        if (First() != _first) Refresh();
    }

    protected override void OnEnable()
    {
        for (int i = (int)(Height / Step) + 2; i > 0; i--)
        {
            Node cell = ScrollItemPool.Singleton.getScrollItemFromPool() ?? Template.Copy(m_Content);
            cell.SetParent(m_Content, keepWorld: false);
            cell.Rect!.Size = Template.Rect!.Size;
            cell.Rect.AnchorMin = cell.Rect.AnchorMax = new(0.5f, 1);
            cell.Get<Button>()!.Clicked = () => Clicked?.Invoke(cell);
            _cells.Add(cell);
        }
        Refresh();
    }

    protected override void OnDisable()
    {
        foreach (Node cell in _cells) ScrollItemPool.Singleton.addScrollItemToPool(cell);
        _cells.Clear();
    }

    private int First() => Math.Max(0, (int)((m_Content.Rect!.Offset.Y - Edge) / Step));

    private void Show(Node cell, int number)
    {
        cell.Active = number < _names.Length;
        if (!cell.Active) return;
        cell.Name = _names[number];
        cell.Rect!.Offset = new(0, -Edge - number * Step - cell.Rect.Size.Y / 2);
        cell.Find("select")!.Active = cell.Name == _chosen;
        cell.Get<PopInfoGridWhenMouseOver>()!.checkHasToolTipAndSetText(Text(cell.Name));
        ToolHint.Set(cell, Hint(cell.Name));
    }
}
