namespace ClientCore;

/// <summary>Who has found what at the wheel: lines that move up, each in its own time. The one that has gone comes back below.</summary>
public sealed class NoticeBoard : Component, IUpdate
{
    private const float LineHeight = 30, Slowest = 6, Fastest = 30;

    [Layout] public Label[] noticeBoard = [];

    private float speed = Fastest, way;

    public void Update()
    {
        way += speed * Clock.Delta;
        if (way >= LineHeight)
        {
            way = 0;
            speed = ToolsFunctions.GetRandom(Slowest, Fastest);
            Label gone = Node.Children[0].Get<Label>()!;
            gone.Node.SetLast();
            gone.Text = News();
        }
        Node.Rect!.Offset = new(0, way);
    }

    protected override void OnEnable()
    {
        foreach (Label line in noticeBoard) line.Text = News();
    }

    private static string News()
    {
        int award = Roulette.AwardOf(ToolsFunctions.GetRandom(0, Roulette.Fields));
        if (!ToolsFunctions.IsConnectNet() || AwardUtils.GetAwardItemForShow(award) is not { Count: > 0 } parts) return "";
        (int item, int count) = parts.Last();
        return $"{TableRobot.GetRandomName()} {TDictionary.SGetString(TEXTINFO_TYPE.GET)} {TableDB.Singleton.ItemTable[item].m_ItemName} {TDictionary.SGetString(TEXTINFO_TYPE.MULTIPLY)}{count}";
    }
}
