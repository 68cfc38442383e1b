namespace ClientCore;

// The drawer: pets or food, one of them at a time.
public sealed partial class GameHomeland
{
    private const int CardsInView = 5;

    [Layout] public Toggle m_FriendToggle = null!;
    [Layout] public Toggle m_FoodToggle = null!;
    [Layout] public UIWarpContent m_FriendWrapContent = null!;
    [Layout] public UIWarpContent m_FoodWrapContent = null!;

    /// <summary>Empty places behind the cards, as long as all pets are in view.</summary>
    [Layout] public Node m_PetPlaces = null!;

    private int[] _foods = [];

    /// <summary>The pets in the drawer, those in the garden among them.</summary>
    public int[] m_AnimList { get; private set; } = [];

    /// <summary>A pet is on its way from the drawer into the garden.</summary>
    public bool m_IsDragAnim { get; set; }

    /// <summary>Brings the food back to its beginning for a lesson.</summary>
    public void TutorialRefreshPetFood()
    {
        fillFoods();
        m_FoodWrapContent.SetCurPositionByIndex(0);
    }

    public void onFriendToogleClick()
    {
        if (!m_FriendToggle.On) return;
        showDrawer(pets: true);
        GameStats.buttonClick(GameStatsButton.Homeland_Homeland_Pets, "");
    }

    public void onFoodToogleClick()
    {
        if (!m_FoodToggle.On) return;
        showDrawer(pets: false);
        GameStats.buttonClick(GameStatsButton.Homeland_Homeland_Foods, "");
        TutorialMain.EndStep(LessonSteps.ShowFood);
    }

    private void showDrawer(bool pets)
    {
        // Some may have come while the pets were in view.
        fillFoods();
        (pets ? m_FriendToggle : m_FoodToggle).On = true;
        m_FriendWrapContent.scrollRect!.Node.Active = pets;
        m_FoodWrapContent.scrollRect!.Node.Active = !pets;
    }

    private void fillPets()
    {
        m_AnimList = GameRecord.Pets.Known;
        m_FriendWrapContent.Fill<GameHomelandItem>(m_AnimList.Length, (item, row) => item.Show(this, m_AnimList[row]));
        m_PetPlaces.Active = m_AnimList.Length < CardsInView;
    }

    private void fillFoods()
    {
        _foods = [.. TableDB.Singleton.ItemTable.Rows.Where(item => item.m_ItemType == (int)Item_Use_Type.FOOD)
            .Select(item => item.m_ID)];
        m_FoodWrapContent.Fill<GameHomelandFoodItem>(_foods.Length, (item, row) => item.Show(this, _foods[row]));
    }

    /// <summary>The card of a food, brought into view.</summary>
    private GameHomelandFoodItem? findFood(int id)
    {
        int place = Array.IndexOf(_foods, id);
        if (place < 0) return null;
        m_FoodWrapContent.SetCurPositionByIndex(Math.Min(Math.Max(0, place - CardsInView / 2),
            Math.Max(0, _foods.Length - CardsInView)));
        return m_FoodWrapContent.GetItemList().Find(item => item.Name == $"{place}")?.Get<GameHomelandFoodItem>();
    }
}
