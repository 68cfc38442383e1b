namespace ClientCore;

// The pets in the garden: where they stand, how large they are, and who stands before whom.
public sealed partial class GameHomeland
{
    private const float Jitter = 10, Small = 50, Large = 70;

    /// <summary>The corners between which feet may stand, and the places where pets appear.</summary>
    [Layout] public Node m_LowerLeftPos = null!;
    [Layout] public Node m_UpperRightPos = null!;
    [Layout] public Node[] m_AnimInitPosList = [];

    /// <summary>Holds the pets, made from one that has no figure yet.</summary>
    [Layout] public Node m_Content = null!;
    [Layout] public Node m_TemplateAnim = null!;

    private readonly List<HomelandAnimCtrl> _fromBackToFront = [];

    /// <summary>The pets in the garden by their ids.</summary>
    public OrderedDictionary<int, HomelandAnimCtrl> m_AnimDict { get; } = [];

    /// <summary>The pet in the player's hand.</summary>
    public HomelandAnimCtrl? m_LastPickAnim { get; set; }

    /// <summary>How far a pet hangs below the finger that carries it.</summary>
    public float m_TemplateHeight => (m_TemplateAnim.Rect?.Extent.Y ?? 0) * 1.5f;

    /// <summary>Lets a pet out into the garden.</summary>
    /// <param name="targetPos">Where it lands; none takes a free place.</param>
    /// <param name="role">Its figure, when the player has carried it here.</param>
    /// <param name="dressItem">What it wears, when it is not the player's.</param>
    public void addNewAnim(int id, Vector3? targetPos = null, Node? role = null, int[]? dressItem = null)
    {
        if (m_AnimDict.ContainsKey(id) || TableDB.Singleton.PetTable.Find(id) is not { } row) return;
        role ??= PrefabPoolManager.Singleton.GetAnimation(row.m_PrefabName, dressItem);
        if (role?.Get<FigureVisual>() is not { } figure) return;
        Node holder = RPrefab.Instantiate(m_TemplateAnim, m_Content)!;
        (holder.Name, holder.Active) = ($"{id}", true);
        holder.LocalPosition = targetPos ?? freePlace();
        HomelandAnimCtrl pet = holder.Get<HomelandAnimCtrl>()!;
        m_AnimDict.Add(id, pet);
        _fromBackToFront.Add(pet);
        pet.Init(this, id, figure);
        // Somebody talks in the next frame. Of several that come out at once each may be it.
        if (isInSelfHome && m_AnimDict.Count == 1) m_UpdateTalkTime = 0;
        showCounts();
    }

    /// <summary>Makes something as large as a pet at its height.</summary>
    public void autoScaleAnim(Node anim)
    {
        float size = scaleAt(anim.LocalPosition.Y);
        anim.Scale = new(size, size, 1);
    }

    /// <summary>The size of a figure: what is further up is further away.</summary>
    public float scaleAt(float y)
    {
        (float low, float high) = (m_LowerLeftPos.LocalPosition.Y, m_UpperRightPos.LocalPosition.Y);
        return Small + (Large - Small) * Math.Clamp((high - y) / (high - low), 0, 1);
    }

    /// <summary>The nearest place in the garden.</summary>
    public Vector3 inYard(Vector3 place)
    {
        (Vector3 low, Vector3 high) = (m_LowerLeftPos.LocalPosition, m_UpperRightPos.LocalPosition);
        return new(Math.Clamp(place.X, low.X, high.X), Math.Clamp(place.Y, low.Y, high.Y), 0);
    }

    public bool isInYard(Vector3 place) => inYard(place) == place with { Z = 0 };

    /// <summary>Everybody stands still, each at a place of its own.</summary>
    private void resetAnim()
    {
        Global.Decor.Shuffle(m_AnimInitPosList);
        int place = 0;
        foreach (HomelandAnimCtrl pet in m_AnimDict.Values)
        {
            pet.rest();
            pet.Node.LocalPosition = jitter(m_AnimInitPosList[place++ % m_AnimInitPosList.Length]);
        }
        sortPets();
        initAnimTalk();
    }

    // The own pets that are out according to the record, and no others.
    private void letOutPets()
    {
        foreach (int id in m_AnimDict.Keys.Except(GameRecord.Pets.curPlayList).ToArray()) takeIn(id);
        foreach (int id in GameRecord.Pets.curPlayList) addNewAnim(id);
        showCounts();
    }

    private void takeIn(int id)
    {
        if (!m_AnimDict.Remove(id, out HomelandAnimCtrl? pet)) return;
        pet.rest();
        if (m_CurIndex == id) resetInfoPanel();
        if (m_LastTalkAnim == pet) m_LastTalkAnim = null;
        _fromBackToFront.Remove(pet);
        pet.m_role.Clear();
        PrefabPoolManager.Singleton.DesSpawnAnimation(pet.m_role.Node);
        pet.Node.Destroy();
        showCounts();
    }

    // What is lower is nearer; whoever talks, has its buttons open or is carried stands before all.
    private void sortPets()
    {
        bool changed = false;
        for (int i = 1; i < _fromBackToFront.Count; i++)
            for (int k = i; k > 0 && nearness(_fromBackToFront[k]) < nearness(_fromBackToFront[k - 1]); k--)
            {
                (_fromBackToFront[k], _fromBackToFront[k - 1]) = (_fromBackToFront[k - 1], _fromBackToFront[k]);
                changed = true;
            }
        if (!changed) return;
        foreach (HomelandAnimCtrl pet in _fromBackToFront) pet.Node.SetLast();
    }

    private float nearness(HomelandAnimCtrl pet) =>
        (pet == m_LastPickAnim ? 3000
            : pet.m_PetID == m_CurIndex ? 2000
            : pet.IsSpeaking ? 1000
            : 0) - pet.Node.LocalPosition.Y;

    private Vector3 freePlace() => jitter(m_AnimInitPosList.MaxBy(place => roomAt(place.LocalPosition))!);

    private Vector3 jitter(Node place) =>
        inYard(place.LocalPosition
            + new Vector3(Global.Decor.NextSingle() * 2 - 1, Global.Decor.NextSingle() * 2 - 1, 0) * Jitter);
}
