namespace ClientCore;

// The chest of a level: the player opens it, and it goes when its content has flown out.
public sealed partial class ObtainAnim
{
    private const int ChestSound = 342, FirstChestAward = 100000;
    private const float LidTime = 0.2f, OpeningTime = 1.3f;

    [Layout] public Node m_ChestParent = null!;

    private Clip? _boxAnim;
    private List<AwardData> _held = [];

    private void initChestAward()
    {
        foreach (Node old in m_ChestParent.Children.ToArray()) old.Destroy();
        _boxAnim = RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_baoxiangguanqia", m_ChestParent)?.GetBelow<Clip>();
        AudioMain.Singleton.eventInit(ChestSound);
        // Given before it is seen: a chest that stays shut because the game ends is not lost.
        _held = ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.CHEST_BOX,
            FirstChestAward + LevelManager.Singleton.m_ObtainChestLevel);
    }

    private void openChest()
    {
        // It can be tapped as well as the button, and opens once.
        Node button = m_MainText.Node.Parent!;
        if (!button.Active) return;
        button.Active = false;
        _boxAnim?.Set("open", true);
        Pointer.Lock(this);
        Tween.Delay(Node, LidTime, static () => AudioMain.Singleton.eventInit(Sounds.ChestOpens));
        Tween.Delay(Node, OpeningTime, () =>
        {
            Pointer.Unlock(this);
            if (_held.Count > 0) GetAwardUtil.showGetAwardByAwardDataList(_held, this, action: onCloseClick);
            else onCloseClick();
        });
    }
}
