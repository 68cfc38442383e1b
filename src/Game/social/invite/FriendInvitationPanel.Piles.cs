using vorlat.messages;

namespace ClientCore;

// Who has come how far: a pile of portraits between two chests, which unfolds.
public sealed partial class FriendInvitationPanel
{
    private const int Most = 6, NoPile = -1;
    private const float Folded = -35, Seconds = 0.15f;

    [Layout] public MonoListManager[] listManager = [];
    [Layout] public LayoutGroup[] verticalLayoutGroup = [];
    [Layout] public Node[] goButton = [];

    private int _openPile = NoPile;

    /// <summary>Unfolds a pile and folds the one that was open.</summary>
    public void OnArrowClick(int pile)
    {
        if (!Pointer.TakeTap()) return;
        int old = _openPile;
        _openPile = pile == old ? NoPile : pile;
        AudioMain.Singleton.eventInit(_openPile == NoPile ? Sounds.SwitchOff : Sounds.SwitchOn);
        CloseBubble();
        if (old != NoPile) Unfold(old, false);
        if (_openPile == NoPile) return;
        verticalLayoutGroup[pile].Node.Parent!.SetLast();
        Unfold(pile, true);
    }

    private void FillPiles()
    {
        ILookup<int, SingleBindingData> piles = _data.bindData.OrderByDescending(static friend => friend.level).ToLookup(PileOf);
        for (int pile = 0; pile < listManager.Length; pile++)
        {
            int place = 0;
            listManager[pile].Fill<FriendInvitationElement, SingleBindingData>(piles[pile].Take(Most),
                (item, friend) => item.Show(friend, isOnTheRight: pile == 1, isRest: ++place == Most));
            goButton[pile].Active = place > 0;
            // Whatever was still unfolding stops here.
            Tween.Cancel(verticalLayoutGroup[pile].Node);
            Put(pile, pile == _openPile ? 1 : 0);
        }
    }

    // The levels of the second to the fourth chest part the road.
    private static int PileOf(SingleBindingData friend) => Chests.Rows.Skip(1).Count(chest => friend.level > chest.m_AwardLevel);

    private void Unfold(int pile, bool open) =>
        Tween.Value(verticalLayoutGroup[pile].Node, open ? 0 : 1, open ? 1 : 0, Seconds, share => Put(pile, share), Ease.OutQuad);

    /// <param name="share">0 is folded, 1 open.</param>
    private void Put(int pile, float share)
    {
        verticalLayoutGroup[pile].Spacing = Folded * (1 - share);
        foreach (FriendInvitationElement friend in listManager[pile].Node.GetAll<FriendInvitationElement>()) friend.Slide(share);
    }
}
