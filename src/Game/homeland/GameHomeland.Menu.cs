namespace ClientCore;

// The buttons over the pet that was tapped: carry, feed, take inside.
public sealed partial class GameHomeland
{
    private const float MenuEdge = 312;
    private static readonly DrawOrder AboveButtons = DrawOrder.UI(1);

    /// <summary>Hangs over a pet. Its board moves sideways where the screen ends.</summary>
    [Layout] public Node m_InfoPanel = null!;

    /// <summary>A bowl, or what the pet dreams of, on the button that feeds it.</summary>
    [Layout] public Picture m_Dish = null!;

    /// <summary>The pet whose buttons are open; 0 none.</summary>
    public int m_CurIndex { get; set; }

    private HomelandAnimCtrl? Chosen => m_AnimDict.GetValueOrDefault(m_CurIndex);

    public void onAnimClick(int id)
    {
        if (!isInSelfHome || id == m_CurIndex || !m_AnimDict.TryGetValue(id, out HomelandAnimCtrl? pet)) return;
        resetInfoPanel();
        m_InfoPanel.SetParent(pet.Node, keepWorld: false);
        m_InfoPanel.Index = 2;
        (m_InfoPanel.LocalPosition, m_InfoPanel.Active, m_CurIndex, pet.Node.Order) = (Vector3.Zero, true, id, AboveButtons);
        placeInfoPanel();
        if (id == User.lastLikeFoodPet) updateAnimTalk(pet, HOME_ANIM_TALK_TYPE.FOOD);
    }

    public void resetInfoPanel()
    {
        if (Chosen is { } pet) pet.Node.Order = null;
        m_InfoPanel.SetParent(m_Content, keepWorld: false);
        m_InfoPanel.SetFirst();
        (m_InfoPanel.Active, m_CurIndex) = (false, 0);
    }

    /// <summary>A pet that was lifted by its button comes to the place that is tapped.</summary>
    public void onBlankClick(Touch touch)
    {
        resetInfoPanel();
        if (m_LastPickAnim is not { } pet) return;
        pet.Node.Position = touch.World;
        pet.putDownAnim();
    }

    public void onMoveClick()
    {
        Pointer.TakeTap();
        Chosen?.onMoveBtnClick();
    }

    /// <summary>Takes the pet inside.</summary>
    public void onAnimDeleteClick()
    {
        Pointer.TakeTap();
        Melting.Begin();
        int id = m_CurIndex;
        resetInfoPanel();
        GameRecord.Pets.setPetOff(id);
        fillPets();
        bool talked = m_AnimDict.GetValueOrDefault(id) is { } pet && pet == m_LastTalkAnim;
        takeIn(id);
        if (!talked) return;
        if (User.lastLikeFoodPet == id) forgetWish();
        updateAnimTalk();
    }

    private void placeInfoPanel()
    {
        if (m_CurIndex == 0 || m_InfoPanel.Find("Node/board") is not { } board
            || board.GetBelow<Picture>() is not { } wood) return;
        Node plane = board.Parent!;
        float unit = Node.ToLocal(plane.ToWorld(Vector3.UnitX)).X - Node.ToLocal(plane.Position).X;
        float middle = Node.ToLocal(plane.Position).X, room = MenuEdge - wood.Rect.Extent.X / 2 * unit;
        board.LocalPosition = new((Math.Clamp(middle, -room, room) - middle) / unit, 0, 0);
    }
}
