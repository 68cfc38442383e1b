namespace ClientCore;

/// <summary>One of the seven days with its present.</summary>
public sealed class SevenDaySignItem : Component
{
    private const int Friend = 120, Bundle = 5000;

    [Layout] public Label m_DayText = null!, m_ItemCount1 = null!, m_ItemCount2 = null!;
    [Layout] public Picture m_ItemImage1 = null!, m_ItemImage2 = null!, m_TopBgImage = null!, m_StatusImage = null!;
    [Layout] public Node m_ReceieveBtn = null!;

    private EventSevenDaySignPanel _window = null!;

    /// <param name="day">0 is the first.</param>
    public void Show(EventSevenDaySignPanel window, int day)
    {
        _window = window;
        AwardData present = AwardUtils.GetProbablyItem(TableDB.Singleton.SevenDaySignTable[day + 1].m_AwardID);
        // The last day brings a friend, who is larger than a thing. Several things beside him are one bundle: he needs his place.
        bool isLast = day == TableDB.Singleton.SevenDaySignTable.RowCount() - 1;
        if (isLast && present.itemData.Count > 1)
        {
            present.itemData.Clear();
            present.AddItem(Bundle, 1);
        }
        int taken = GameRecord.User.sevenDaySignDay;
        // Who lives here already does not come again.
        if (day >= taken) present.petidList.RemoveAll(GameRecord.Pets.petDict.ContainsKey);
        AwardUtils.showAwardImageAndNum(present, [m_ItemImage1, m_ItemImage2], [m_ItemCount1, m_ItemCount2]);
        if (isLast) m_ItemImage2.Rect.Size = new(Friend);
        m_TopBgImage.Frame = RTexture.LoadSprite($"signseven_tasktop_0{day + 1}");
        m_DayText.Text = TDictionary.SGetString(TEXTINFO_TYPE.WHICH_DAYS, [day + 1]);

        m_ReceieveBtn.Active = day == taken && SevenDays.CanTake;
        m_StatusImage.Node.Active = !m_ReceieveBtn.Active;
        m_StatusImage.Frame = RTexture.LoadSprite(day < taken ? "7task_tip_get"
            : day == taken + (SevenDays.CanTake ? 1 : 0) ? "7task_tip_tomorrow" : "7task_tip_pwait");
        m_StatusImage.SetNativeSize();
    }

    public void onBtnClick() => _window.Take();
}
