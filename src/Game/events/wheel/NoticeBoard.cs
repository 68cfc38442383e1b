namespace ClientCore;

/// <summary>
/// Who has found what at the wheel: lines that move up, each in its own time. The one that has gone comes back below.
/// </summary>
public sealed class NoticeBoard : Component, IUpdate
{
    private const float LineHeight = 30, Slowest = 6, Fastest = 30;

    [Layout] public Label[] noticeBoard = [];

    private float _speed = Fastest, _way;

    public void Update()
    {
        _way += _speed * Clock.Delta;
        if (_way >= LineHeight)
        {
            _way = 0;
            _speed = ToolsFunctions.GetRandom(Slowest, Fastest);
            Label gone = Node.Children[0].Get<Label>()!;
            gone.Node.SetLast();
            gone.Text = News();
        }
        Node.Rect!.Offset = new(0, _way);
        // Letters are not cut: the first line has faded before it is half gone, the last one comes when the half of it is there.
        float share = 2 * _way / LineHeight;
        for (int line = 0; line < Node.Children.Count; line++)
            Node.Children[line].Alpha = line == 0 ? Math.Max(0, 1 - share)
                : line == Node.Children.Count - 1 ? Math.Max(0, share - 1)
                : 1;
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
        string got = TDictionary.SGetString(TEXTINFO_TYPE.GET), times = TDictionary.SGetString(TEXTINFO_TYPE.MULTIPLY);
        return $"{TableRobot.GetRandomName()} {got} {TableDB.Singleton.ItemTable[item].m_ItemName} {times}{count}";
    }
}
