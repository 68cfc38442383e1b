namespace ClientCore;

/// <summary>The screens whose opening is counted; the name is the text of the event.</summary>
public enum GameStatsPage
{
    SignIn,
    Activity_Weekly,
    Activity_SevenDay,
    Activity_Stamina,
    Activity_Lottery,
    WeekMatch_WeekMatch,
    WeekMatch_TicketShop,
    StarCollect_Preview,
    Homeland_Homeland,
    Homeland_FriendHome,
    Homeland_Costume_Costume,
    Homeland_Costume_Pet,
    Shop_Gift,
    Shop_Item,
    Shop_Costume,
    Shop_Diamond,
    Bag_View,

    // In the order of their tabs.
    Friends_FriendsList,
    Friends_Add,
    Friends_Invite,
    Friends_Messages,

    Setting_View,
    Achievement_View,
    AddStamina_View,
    AddGold_Click,
    AddDiamond_Click,
}
