using static ClientCore.TUTORIAL_ORDER_TYPE;

namespace ClientCore;

// The first visits to the garden: pets come out of the drawer, and one of them is fed.
public sealed partial class TutorialElement
{
    private const int HoneyCake = 61;

    /// <summary>From the lower left corner of a card in the drawer to its middle.</summary>
    private static readonly Vector3 CardMiddle = new(-40, 80, 0);

    private static readonly Vector3 Drawer = new(0, -485, 0);
    private static readonly Vector2 DrawerSize = new(640, 166);

    private static GameHomeland? Garden => windowOf<GameHomeland>(UIWindowType.UI_HOMELAND);

    private bool IsPullingOut => Step is HOMELAND_1 or HOMELAND_2 or HOMELAND_15;

    // A drag begins in the drawer, and nothing else can be touched.
    private bool IsDrag => IsPullingOut || Step == HOMELAND_4;

    // "%1" in his words: who is out already, else who stands first in the drawer.
    private static string PetName => GameRecord.Pets.Known.OrderByDescending(GameRecord.Pets.curPlayList.Contains)
        .Select(pet => TableDB.Singleton.PetTable[pet].m_Name).FirstOrDefault("");

    // What the lion talks about is so.
    private void setScene()
    {
        if (Garden is not { } garden) return;
        garden.CallPip(away: HasHint);
        // One voice at a time.
        if (garden.m_LastTalkAnim is { IsSpeaking: true } speaker) garden.updateAnimTalk(speaker, HOME_ANIM_TALK_TYPE.NONE);
        switch (Step)
        {
            case HOMELAND_1:
                foreach (int pet in garden.m_AnimDict.Keys.ToArray())
                {
                    garden.m_CurIndex = pet;
                    garden.onAnimDeleteClick();
                }
                break;
            case HOMELAND_3 when garden.m_AnimDict.Count > 0:
                HomelandAnimCtrl hungry = garden.m_AnimDict.GetAt(0).Value;
                GameRecord.User.lastLikeFoodPet = hungry.m_PetID;
                garden.updateAnimTalk(hungry, HOME_ANIM_TALK_TYPE.FOOD);
                hungry.customSetAnimLikeFood(HoneyCake);
                break;
            case HOMELAND_4:
                if (GameRecord.Items.getItemCount(HoneyCake) == 0)
                    ItemManager.Singleton.addItem(ITEM_ADD_ORIGIN_TYPE.ITEM_MANAGER, HoneyCake, 1);
                garden.TutorialRefreshPetFood();
                break;
        }
    }

    // The paw goes the way that the pet or the cake is to go.
    private void showWay()
    {
        if (IsPullingOut)
        {
            special.Node.LocalPosition = Origin + CardMiddle + new Vector3(special.Rect.Size / 2, 0);
            point(Origin + CardMiddle);
            return;
        }
        if (Garden is not { m_LastTalkAnim: { } hungry }) return;
        Vector3 cake = Origin, mouth = Node.ToLocal(hungry.Node.ToWorld(new(0, 75, 0))), way = mouth - cake;
        special2.Active = true;
        special2.LocalPosition = cake;
        special2.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90;
        hand.Show(new(cake.X, cake.Y), new(mouth.X, mouth.Y), [.. tutorialTable.m_HandSpeed.Reverse()]);
    }
}
