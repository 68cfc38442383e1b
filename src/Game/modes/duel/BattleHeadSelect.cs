namespace ClientCore;

/// <summary>Lists the player's pets by what they can do in a duel; one of them plays for him.</summary>
public sealed class BattleHeadSelect : WWindow
{
    private const int RowsInView = 4;

    [Layout] public UIWarpContent m_Wrapcontent = null!;

    /// <summary>The pet that is chosen here; it counts when the player confirms.</summary>
    public int m_CurSelectID { get; private set; }

    private int[] _pets = [];

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<BattleHeadSelect>(UIWindowType.UI_BATTLE_HEAD_SELECT, from);

    public static void Sample() => Open(null);

    protected override void Fill()
    {
        m_CurSelectID = GameRecord.User.battleHeadID;
        _pets = GameRecord.Pets.Known;
        showRows();
        int row = Math.Max(0, Array.IndexOf(_pets, m_CurSelectID));
        m_Wrapcontent.SetCurPositionByIndex(Math.Min(row, Math.Max(0, _pets.Length - RowsInView)));
    }

    public void Choose(int pet)
    {
        m_CurSelectID = pet;
        showRows();
    }

    public void onBtnConfirmClick()
    {
        GameRecord.User.battleHeadID = m_CurSelectID;
        GameRecord.Singleton.SaveUser(true);
        ToBack();
    }

    private void showRows() => m_Wrapcontent.Fill<BattleHeadItem>(_pets.Length, (item, row) => item.Show(this, _pets[row]));
}
