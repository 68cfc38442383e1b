namespace ClientCore;

/// <summary>
/// Introduces an animal that has just joined the player, or holds the chest of a level that was won for the first time.
/// </summary>
public sealed partial class ObtainAnim : WWindow
{
    private const int Chest = 0;

    /// <summary>The caption of the main button, and the one that closes.</summary>
    [Layout] public Label m_MainText = null!;
    [Layout] public Node m_BtnCloseObj = null!;

    private Action? _callback;
    private AwardData _present = new();
    private int _animId;

    /// <summary>Introduces a pet, or for 0 holds the chest of the level last played.</summary>
    /// <param name="then">Follows when the window has closed.</param>
    /// <param name="present">What the player was given together with the pet.</param>
    public static ObtainAnim? Open(WPanelInterface? from, int pet, Action? then = null, AwardData? present = null) =>
        UIManager.Singleton.Open<ObtainAnim>(UIWindowType.UI_OBTAIN_ANIM, from, window =>
        {
            (window._animId, window._present) = (pet, present ?? new());
            // A chest may hold a friend, who comes in the same window.
            window._callback += then;
            if (pet == Chest) window.initChestAward();
        });

    public static void Sample() => Open(null, TableDB.Singleton.PetTable.GetRowByIndex(0)!.m_ID);

    protected override void Fill()
    {
        bool isChest = _animId == Chest;
        m_PetPanel.Active = !isChest;
        m_ChestParent.Active = isChest;
        m_BtnCloseObj.Active = !isChest;
        m_MainText.Node.Parent!.Active = true;
        m_MainText.Text = TDictionary.SGetString(isChest ? TEXTINFO_TYPE.OPEN_CHEST_AWARD : TEXTINFO_TYPE.OK);
        if (!isChest) initAnim();
    }

    /// <summary>Opens the chest, or lets the new friend go on.</summary>
    public void onMainClick()
    {
        if (_animId == Chest) openChest();
        else onCloseClick();
    }

    public void onCloseClick()
    {
        if (Hiding) return;
        onHideFinished.Clear();
        if (_callback != null) onHideFinished.Add(_callback);
        _callback = null;
        ToBack();
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Whoever closes the window at once has not seen it arrive.
        if (_role is not null) Tween.Cancel(_role);
        PrefabPoolManager.Singleton.DesSpawnAnimation(_role);
        _role = null;
    }
}
