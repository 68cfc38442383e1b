using vorlat.messages;

namespace ClientCore;

// Each chest opens once for every friend who has come past its level.
public sealed partial class FriendInvitationPanel
{
    [Layout] public Node[] goChests = [];
    [Layout] public Label[] txtAwardLevel = [];

    /// <summary>What a chest holds, and where the bubble stands for each.</summary>
    [Layout] public Node goInformation = null!;
    [Layout] public MonoListManager chestListManager = null!;
    [Layout] public Node[] goChestInformationParent = [];

    private int _shownChest;

    private static Table<TableFriendInvitation> Chests => TableDB.Singleton.FriendInvitationTable;

    /// <summary>Opens a chest for one friend; one that stays closed tells what it holds.</summary>
    public void OnChestClick(int chest)
    {
        if (!Chests.ContainsRow(chest)) return;
        bool isFirstTap = Pointer.TakeTap();
        if (Waiting(chest) is not { } friend)
        {
            if (isFirstTap) ShowBubble(chest);
        }
        else if (SDK.IsOnline() && Receipts.Sign(NameOf(chest, friend)))
        {
            List<AwardData> given = ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.FRIEND_INVITATION,
                Chests[chest].m_AwardId);
            Save();
            ShowChests();
            GetAwardUtil.showGiven(GIVE_AWARD_ORIGIN_TYPE.FRIEND_INVITATION, given, this, goChests[chest - 1]);
        }
    }

    private void ShowChests()
    {
        for (int chest = 1; chest <= goChests.Length; chest++)
        {
            txtAwardLevel[chest - 1].Text = TDictionary.SGetString(TEXTINFO_TYPE.LEVEL, [Chests[chest].m_AwardLevel]);
            goChests[chest - 1].Find("shine")!.Active = Waiting(chest) != null;
        }
    }

    /// <summary>The first friend for whom a chest is still closed.</summary>
    private SingleBindingData? Waiting(int chest) =>
        _data.bindData.Find(friend => friend.level > Chests[chest].m_AwardLevel && !IsOpen(chest, friend));

    // The server may not have heard of it before the game was killed.
    private static bool IsOpen(int chest, SingleBindingData friend) =>
        friend.awardStatus / Digit(chest) % 10 != 0 || Receipts.IsSigned(NameOf(chest, friend));

    private static string NameOf(int chest, SingleBindingData friend) => $"chest {chest} {friend.userID}";

    private static int Digit(int chest) => (int)Math.Pow(10, chest - 1);

    private void Save()
    {
        var request = new CSBindingDataOperator { type = E_BINDING_OPERATOR_TYPE.SAVE_BINDING_DATA, saveData = new() };
        foreach (SingleBindingData friend in _data.bindData)
        {
            friend.awardStatus = Enumerable.Range(1, goChests.Length).Sum(chest => IsOpen(chest, friend) ? Digit(chest) : 0);
            request.saveData.bindData.Add(new() { userID = friend.userID, awardStatus = friend.awardStatus });
        }
        NetworkInterface.Singleton.GetConnection().SendMessage(request);
    }

    private void ShowBubble(int chest)
    {
        bool isOpen = _shownChest == chest;
        CloseBubble();
        if (isOpen) return;
        _shownChest = chest;
        goInformation.SetParent(goChestInformationParent[chest - 1], keepWorld: false);
        // Below the last chest the bubble stands on its head, and what is in it upright.
        int up = chest == goChests.Length ? -1 : 1;
        (goInformation.Active, goInformation.Scale) = (true, new(1, up, 1));
        chestListManager.Node.Scale = chestListManager.Node.Scale with { Y = up * chestListManager.Node.Scale.X };
        chestListManager.Fill<AwardItem, KeyValuePair<int, int>>(AwardUtils.GetAwardItemForShow(Chests[chest].m_AwardId),
            static (item, present) => item.SetContent(present.Key, present.Value));
        goChestInformationParent[chest - 1].SetLast();
    }

    private void CloseBubble() => (goInformation.Active, _shownChest) = (false, 0);
}
