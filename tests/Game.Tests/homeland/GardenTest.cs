/*
 * Lays out a garden before the window exists and gives derived tests their gestures. The
 * constructor writes pets, food, house level and money into the record first and opens the window
 * afterwards, so the window starts from them. Press and Drag work in screen points, which On
 * derives from a node, and they run Steps between pointer events so that the game can react.
 * Derived classes read results through _garden, User and GameRecord.
 */
using System.Numerics;

namespace GameTests;

/// <summary>A garden with two pets, a third one inside, and enough of everything; touched as a player touches it.</summary>
public abstract class GardenTest : WindowStage
{
    protected const int Bao = 9, Digby = 10, Clover = 11, Soup = 62, Cake = 61, StrawHat = 3001;

    protected readonly GameHomeland _garden;

    protected GardenTest()
    {
        foreach (int pet in (int[])[Bao, Digby, Clover]) GameRecord.Pets.obtainPet(pet);
        GameRecord.Pets.setPetOn(Bao);
        GameRecord.Pets.setPetOn(Digby);
        // Five of each kind. On the food cards, place 1 is Cake and place 2 is Soup.
        foreach (int food in (int[])[59, 61, 62, 63, 64, 65]) GameRecord.Items.addItem(food, 5);
        User.homelandLevel = 2;
        (User.silver, User.diamond) = (50000, 1000);
        TutorialMain.TutorialFlag = false;
        _garden = Open();
        Pet(Bao).Node.LocalPosition = new Vector3(-150, -150, 0);
        Pet(Digby).Node.LocalPosition = new Vector3(0, -150, 0);
    }

    protected static UserSetting User => GameRecord.User;

    protected HomelandAnimCtrl Pet(int id) => _garden.m_AnimDict[id];

    protected static GameHomeland Open()
    {
        GameHomeland.Open(null);
        Steps(60);
        return Windows.GetWindow<GameHomeland>("UIHomeland")!;
    }

    /// <summary>
    /// The offset is in the node's own coordinates; it goes through world space to the screen of
    /// the last active camera.
    /// </summary>
    protected static Vector2 On(Node node, float x = 0, float y = 0) => Camera.Active[^1].ToScreen(node.ToWorld(new(x, y, 0)));

    protected static void Press(Vector2 place, int steps = 1)
    {
        Pointer.Down(place);
        Steps(steps);
        Pointer.Up(place);
        Steps(1);
    }

    protected static void Drag(Vector2 from, Vector2 to)
    {
        Pointer.Down(from);
        Steps(1);
        // The fifth move lands exactly on the goal, so the release adds no jump.
        for (int i = 1; i <= 5; i++)
        {
            Pointer.Move(Vector2.Lerp(from, to, i / 5f));
            Steps(1);
        }
        Pointer.Up(to);
        Steps(1);
    }

    protected void TapPet(int id) => Press(On(Pet(id).Node, 0, 60));

    /// <summary>
    /// Null when the list holds no item for that place, despite the mark that silences the
    /// compiler.
    /// </summary>
    protected Node Card(UIWarpContent list, int place) => list.GetItemList().Find(item => item.Name == $"{place}")!;

    protected static void Wish(int pet, int food) => (User.lastLikeFoodPet, User.lastLikeFoodItem) = (pet, food);

    protected void DragFood(int place, int pet) => Drag(Food(place), On(Pet(pet).Node, 0, 60));

    protected void TapFood(int place) => Press(Food(place));

    private Vector2 Food(int place)
    {
        // The drawer must be open and one step old before a card's place on the screen is read.
        _garden.onFoodToogleClick();
        _garden.m_FoodToggle.On = true;
        Steps(1);
        return On(Card(_garden.m_FoodWrapContent, place), 63, -90);
    }
}
