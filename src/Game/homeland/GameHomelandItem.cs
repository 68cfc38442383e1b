namespace ClientCore;

/// <summary>
/// A pet in the drawer. It is carried out into the garden, or runs out after a tap; pressed for longer, the
/// card tells what the pet gives.
/// </summary>
public sealed class GameHomelandItem : DrawerCard
{
    private const string Badge = "home_anilevel_0";

    /// <summary>Whoever presses a card for so many seconds reads what the pet gives, and calls nobody out.</summary>
    private const float Reading = 0.8f;

    private static readonly DrawOrder AboveDrawer = DrawOrder.UI(1);

    [Layout] public Picture m_AnimImage = null!;

    /// <summary>Leaves whoever is out in the garden pale, or on the way there.</summary>
    [Layout] public Node m_Veil = null!;

    [Layout] public Picture m_LevelImage = null!;
    [Layout] public Label m_AnimName = null!;

    /// <summary>Marks a pet that nobody has looked at.</summary>
    [Layout] public Node m_IscheckImage = null!;

    /// <summary>What the pet gives: one panel for most cards, one for the last of a long row.</summary>
    [Layout] public Node[] m_PetGameObject = [];
    [Layout] public Label[] m_PetText_left = [];
    [Layout] public Label[] m_PetText_right = [];
    [Layout] public Picture[] m_LeftRewards = [];
    [Layout] public Picture[] m_RightRewards = [];

    private Node? _newAnim;
    private int _animID;

    /// <summary>Off while a lesson wants something else touched, or dragged.</summary>
    public bool ClickFlag { get; set; } = true;
    public bool DragFlag { get; set; } = true;

    protected override ScrollView? Drawer => garden.m_FriendWrapContent.scrollRect;

    private bool IsOut => GameRecord.Pets.curPlayList.Contains(_animID);

    private TablePet m_PetTable => TableDB.Singleton.PetTable[_animID];

    public void Show(GameHomeland garden, int pet)
    {
        (this.garden, _animID) = (garden, pet);
        hideInfoPanel();
        DecorUtil.Portray(m_AnimImage, m_PetTable, m_PetTable.m_UnlockTexture);
        m_LevelImage.Frame = RTexture.LoadSprite(Badge + m_PetTable.m_Level);
        m_AnimName.Text = m_PetTable.m_Name;
        m_IscheckImage.Active = !GameRecord.Pets.petDict[pet].isCheckInManual;
        m_Veil.Active = IsOut;
    }

    public override void OnDragBegin(Touch touch)
    {
        base.OnDragBegin(touch);
        look();
    }

    public void OnClick()
    {
        bool isLesson = TutorialMain.Shown is not null, hasRead = Clock.RealTime - Pointer.DownAt > Reading;
        if (ClickFlag) TutorialMain.EndStep(LessonSteps.MeetPet);
        look();
        // The lesson shows how a pet is carried. While one is carried, its place in the house is taken.
        if (isLesson || hasRead || garden.m_IsDragAnim || !Pointer.TakeTap() || !mayGoOut()) return;
        letOut();
    }

    public void initInfoPanel()
    {
        if (TableDB.Singleton.AwardTable.Find(m_PetTable.m_AwardID) is not { } award) return;
        bool isLast = garden.m_AnimList.Length > 4 && garden.m_AnimList[^1] == _animID;
        (Label[] texts, Picture[] pictures) = isLast ? (m_PetText_right, m_RightRewards) : (m_PetText_left, m_LeftRewards);
        KeyValuePair<int, int>[] gifts = [.. AwardUtils.GetAwardItemForShow(m_PetTable.m_AwardID)];
        int shown = award.m_AwardItemIDForShow;
        for (int i = 0; i < pictures.Length; i++)
        {
            int item = i == 0 && shown > 0 ? shown : gifts.ElementAtOrDefault(i).Key;
            pictures[i].Node.Active = item > 0;
            if (item > 0) ItemManager.Singleton.getItemSprite(pictures[i], item, AVATAR_IMAGE_TYPE.SMALL);
        }
        texts[0].Text = TDictionary.SGetString(TEXTINFO_TYPE.PET_AWARD_ITEM);
        texts[1].Text = $"{gifts.FirstOrDefault().Value}";
        m_PetGameObject[isLast ? 1 : 0].Active = true;
    }

    public void hideInfoPanel()
    {
        foreach (Node panel in m_PetGameObject) panel.Active = false;
    }

    protected override bool take()
    {
        hideInfoPanel();
        if (!DragFlag || garden.m_IsDragAnim || !mayGoOut()) return false;
        _newAnim = PrefabPoolManager.Singleton.GetAnimation(m_PetTable.m_PrefabName, null);
        if (_newAnim == null) return false;
        _newAnim.SetParent(garden.m_Content.Parent, keepWorld: false);
        _newAnim.Order = AboveDrawer;
        if (_newAnim.Get<FigureVisual>() is { } figure) Dangling.Lift(figure, garden.Node);
        return garden.m_IsDragAnim = m_Veil.Active = true;
    }

    protected override void carry(Vector3 place)
    {
        _newAnim!.Position = place;
        _newAnim.LocalPosition = _newAnim.LocalPosition with { Y = _newAnim.LocalPosition.Y - garden.m_TemplateHeight, Z = 0 };
        garden.autoScaleAnim(_newAnim);
    }

    protected override void drop(bool isLost)
    {
        (Node figure, _newAnim, garden.m_IsDragAnim) = (_newAnim!, null, false);
        if (isLost)
        {
            m_Veil.Active = false;
            PrefabPoolManager.Singleton.DesSpawnAnimation(figure);
            return;
        }
        letOut(figure.LocalPosition, figure);
        TutorialMain.EndStep(LessonSteps.LetPetOut);
    }

    private void letOut(Vector3? place = null, Node? figure = null)
    {
        GameRecord.Pets.setPetOn(_animID);
        garden.addNewAnim(_animID, place, figure);
        m_Veil.Active = true;
    }

    // Says why not.
    private bool mayGoOut()
    {
        if (!IsOut && !garden.IsFull) return true;
        PMessagePop.ShowWith(IsOut ? TEXTINFO_TYPE.ANIM_ALREADY_PLAY : TEXTINFO_TYPE.PLAY_ANIMAL_REACH_LIMIT);
        return false;
    }

    private void look()
    {
        m_IscheckImage.Active = false;
        if (GameRecord.Pets.petDict[_animID] is not { isCheckInManual: false } pet) return;
        pet.isCheckInManual = true;
        GameRecord.Singleton.SavePet();
    }
}
