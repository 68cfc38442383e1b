namespace ClientCore;

// Everybody that can be met, two rows a page.
public sealed partial class GameManual
{
    public const int PageSize = 6;

    [Layout] public UIWarpContent m_PetWrapContent = null!;
    [Layout] public Node m_PetDot = null!;

    /// <summary>The frame round the chosen pet.</summary>
    [Layout] public Node m_PetSelect = null!;
    [Layout] public Button m_BtnLeft = null!;
    [Layout] public Button m_BtnRight = null!;

    private double _busyUntil;

    /// <summary>The pets of the album by their ids.</summary>
    public int[] m_List { get; private set; } = [];

    private int m_SelectIndex => Array.IndexOf(m_List, m_LastPetID);

    /// <summary>A card was tapped.</summary>
    public void onItemClick(int index)
    {
        if (m_List[index] != m_LastPetID) showPet(index, walks: true);
    }

    public void scrollToNextAnim() => scroll(1);

    public void scrollToPreAnim() => scroll(-1);

    private void scroll(int step)
    {
        int index = m_SelectIndex + step;
        if (index < 0 || index >= m_List.Length || !showPet(index, walks: true)) return;
        m_PetWrapContent.OnButtonClick(index / PageSize + 1);
        // Who comes next may have no hats: all that he can wear is in view.
        if (!ShowsPets) m_TotalToggle.On = true;
    }

    // One change at a time: while two are on the stage, nobody else comes.
    private bool showPet(int index, bool walks)
    {
        if (Clock.Time < _busyUntil) return false;
        if (walks) _busyUntil = Clock.Time + WalkTime;
        TablePet pet = TableDB.Singleton.PetTable[m_List[index]];
        changeStage(pet, walks);
        describe(pet);
        look();
        (m_BtnLeft.Node.Active, m_BtnRight.Node.Active) = (index > 0, index < m_List.Length - 1);
        m_BtnShare.Node.Active = !ShowsPets && IsOwned;
        fillPets();
        if (!ShowsPets) updateDressShow();
        return true;
    }

    private void look()
    {
        if (!GameRecord.Pets.petDict.TryGetValue(m_LastPetID, out PetSetting.PetData? pet)) return;
        GameStats.buttonClick(GameStatsButton.Homeland_Costume_Costume_ClickPet, $"{m_LastPetID}");
        if (pet.isCheckInManual) return;
        pet.isCheckInManual = true;
        GameRecord.Singleton.SavePet();
    }

    private void fillPets()
    {
        m_List = [.. TableDB.Singleton.PetTable.Rows.Where(pet => pet.m_Level > 0).Select(pet => pet.m_ID)];
        int pages = ManualPage.Count(m_List.Length);
        m_PetWrapContent.Fill<GameManualContent>(pages, (page, number) => page.SetContent(this, number));
        m_PetWrapContent.onMoveEndCallback = () => PageDots.Show(m_PetDot, pages, m_PetWrapContent.getCurPage());
        m_PetWrapContent.onMoveEndCallback();
    }
}
