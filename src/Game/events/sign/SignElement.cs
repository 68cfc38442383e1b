namespace ClientCore;

/// <summary>One day of the calendar with its present.</summary>
public sealed class SignElement : Content, IAwardSource
{
    private const float TickTime = 0.2f, TickSize = 1.6f;

    private static readonly Vector2 PictureSize = new(60);
    private static readonly Color Bright = Color.Parse("FFFDDF"), Deep = Color.Parse("2A7B76");

    /// <summary>Where light glides over a greater present, and where the next day glows.</summary>
    [Layout] public Node effect = null!, effect2 = null!;

    /// <summary>How a day looks whose present was taken.</summary>
    [Layout] public Node shadow = null!, check = null!;
    [Layout] public Picture background = null!, item = null!;
    [Layout] public Label itemText = null!, day = null!;

    private SignMain _window = null!;

    /// <summary>What the present holds: pictures, as items, with their counts.</summary>
    public IReadOnlyDictionary<int, int> Parts { get; private set; } = new Dictionary<int, int>();

    public void Show(SignMain window, TableSign row, bool isToday)
    {
        _window = window;
        bool isGreat = row.m_SignBackgroundID == 1, isTaken = row.m_ID <= GameRecord.User.signQuantity;
        background.Frame = RTexture.LoadSprite(isGreat ? "sign30_bg_item_2" : "sign30_bg_item_1");
        itemText.Color = isGreat ? Bright : Deep;
        day.Text = $"{row.m_ID}";
        shadow.Active = check.Active = isTaken;
        light(effect, "E_qiandaosaoguang", isGreat && !isTaken);
        light(effect2, "E_meiriqiandaowaifaguang", isToday);
        showPresent(row.m_SignItemID);
    }

    /// <summary>The present was taken just now.</summary>
    public void Tick()
    {
        effect.Active = effect2.Active = false;
        shadow.Active = check.Active = true;
        check.Scale = new(TickSize, TickSize, 1);
        Tween.Scale(check, Vector3.One, TickTime, Ease.OutBack);
    }

    public void OnClick() => _window.ShowParts(this);

    public void ShowAward(bool on) => item.Node.Alpha = itemText.Node.Alpha = on ? 1 : 0;

    // One picture stands for all of it: the one that the award names, or its last part.
    private void showPresent(int award)
    {
        Parts = AwardUtils.GetAwardItemForShow(award);
        if (TableDB.Singleton.AwardTable.Find(award) is not { } row || Parts.Count == 0)
        {
            ToolsFunctions.LogError($"GiveAward awardTableID Is not contains awardTableID is[{award}]");
            return;
        }
        int bundle = row.m_AwardItemIDForShow;
        (int picture, int count) = bundle > 0 ? (bundle, 1) : (Parts.Last().Key, Parts.Last().Value);
        ItemManager.Singleton.getItemSprite(item, picture, AVATAR_IMAGE_TYPE.SMALL);
        // Heaps of coins and hearts are drawn larger than tools.
        if (picture <= (int)Item_Type.SILVER_COIN || picture == (int)Item_Type.STAMINA) item.SetNativeSize();
        else item.Rect.Size = PictureSize;
        itemText.Text = TDictionary.SGetString(TEXTINFO_TYPE.MULTIPLY) + count;
    }

    private static void light(Node place, string effect, bool on)
    {
        if (on && place.Children.Count == 0) RPrefab.Instantiate(RPrefab.kPreFabUIPath, effect, place);
        place.Active = on;
    }
}
