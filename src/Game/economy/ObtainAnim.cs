namespace ClientCore;

/// <summary>Introduces an animal that has just joined the player, or holds the chest of a level that was won for the first time.</summary>
public sealed partial class ObtainAnim : WWindow
{
    private const int Chest = 0;

    /// <summary>The caption of the main button, and the one that closes.</summary>
    [Layout] public Label m_ShareBtnText = null!;
    [Layout] public Node m_BtnCloseObj = null!;

    private Action? m_Callback;
    private int m_AnimId;

    /// <summary>Parameters: the pet (0: the chest of the level last played), and what follows when the window has closed.</summary>
    public override void Show()
    {
        m_AnimId = (int)mParam[0];
        m_Callback = mParam.Length > 1 ? (Action?)mParam[1] : null;
        bool isChest = m_AnimId == Chest;
        m_PetPanel.Active = !isChest;
        m_ChestParent.Active = isChest;
        m_BtnCloseObj.Active = !isChest;
        m_ShareBtnText.Text = TDictionary.SGetString(isChest ? TEXTINFO_TYPE.OPEN_CHEST_AWARD : TEXTINFO_TYPE.OK);
        if (isChest) initChestAward();
        else initAnim();
        base.Show();
    }

    /// <summary>Opens the chest; afterwards, and for a pet, closes the window.</summary>
    public void onShareClick()
    {
        if (m_AnimId == Chest && !m_BtnCloseObj.Active) openChest();
        else onCloseClick();
    }

    public void onCloseClick()
    {
        if (Hiding) return;
        onHideFinished.Clear();
        if (m_Callback != null) onHideFinished.Add(m_Callback);
        m_Callback = null;
        ToBack();
    }

    protected override void OnHide()
    {
        base.OnHide();
        PrefabPoolManager.Singleton.DesSpawnAnimation(role);
        role = null;
    }
}
