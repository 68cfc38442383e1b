namespace ClientCore;

/// <summary>A page of the album with six cards, which are made once and filled anew for every page that it shows.</summary>
public abstract class ManualPage : Component
{
    [Layout] public Node m_ItemPrefab = null!;

    private readonly List<Node> _cards = [];

    protected GameManual m_GameManual { get; private set; } = null!;

    /// <summary>How many pages so many cards need.</summary>
    public static int Count(int cards) => (cards + GameManual.PageSize - 1) / GameManual.PageSize;

    public void SetContent(GameManual manual, int page)
    {
        m_GameManual = manual;
        for (int i = 0; i < GameManual.PageSize; i++)
        {
            if (i == _cards.Count) _cards.Add(RPrefab.Instantiate(m_ItemPrefab, Node)!);
            int index = page * GameManual.PageSize + i;
            _cards[i].Active = index < Length;
            if (index < Length) createItem(_cards[i], index);
        }
    }

    protected abstract int Length { get; }

    protected abstract void createItem(Node card, int index);

    /// <summary>Puts the frame of the chosen card round it, below what stands on it; a new one settles down.</summary>
    protected static void Choose(Node frame, Node card)
    {
        bool isNew = frame.Parent != card || !frame.Active;
        frame.SetParent(card, keepWorld: false);
        frame.Index = 0;
        (frame.LocalPosition, frame.Active) = (Vector3.Zero, true);
        if (!isNew) return;
        frame.Scale = new(1.1f, 1.1f, 1);
        Tween.Scale(frame, Vector3.One, 0.2f, Ease.InQuad);
    }

    protected static void Show(Node card, string part, string? sprite)
    {
        Node node = card.Find(part)!;
        node.Active = sprite != null;
        if (sprite != null) node.Get<Picture>()!.Frame = RTexture.LoadSprite(sprite);
    }
}
