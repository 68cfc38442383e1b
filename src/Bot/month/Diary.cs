namespace Bot;

/// <summary>Writes down each day: how far the player came, what came in and what was spent, and what was new.</summary>
public sealed class Diary
{
    private readonly Purse _diamonds = new(() => GameRecord.User.diamond), _silver = new(() => GameRecord.User.silver),
        _tools = new(CountTools);
    private readonly Discoveries _discoveries = new();
    private int _day, _lastNews, _longest;

    public Diary() => Console.WriteLine($"""
        Half an hour a day; planned are {Plan.Diamonds} diamonds, {Plan.Silver} silver and {Plan.Tools} tools
        day  level planned duel  hearts    diamonds          silver         tools      record  memory  new
        """);

    public void Begin()
    {
        _day++;
        foreach (Purse purse in (Purse[])[_diamonds, _silver, _tools]) purse.Begin();
    }

    /// <summary>Once a frame.</summary>
    public void Look()
    {
        if (World.SceneName == Global.LOGIN_SCENE_NAME) return;
        _diamonds.Look();
        _silver.Look();
        _tools.Look();
    }

    /// <summary>Prints the day; gives the bytes of the record.</summary>
    public long End()
    {
        UserSetting user = GameRecord.User;
        List<string> news = _discoveries.Look();
        if (news.Count > 0) _lastNews = _day;
        _longest = Math.Max(_longest, _day - _lastNews);
        long record = new FileInfo(Path.Combine(Files.Persistent, "player.json")).Length;
        Console.WriteLine($"{_day,3}  {user.level,5} {Plan.LevelOn(_day),7} {user.battleLevel % 10000,4} {user.stamina,7} "
            + $"{_diamonds} {_silver} {_tools} {record >> 10,5} KB "
            + $"{GC.GetTotalMemory(true) >> 20,4} MB  {string.Join(", ", news)}");
        return record;
    }

    /// <summary>The days in the mean, as the plan counts them.</summary>
    public override string ToString() =>
        $"a day brings {_diamonds.All / _day} diamonds, {_silver.All / _day} silver and {(double)_tools.All / _day:0.0} tools; "
            + $"at most {_longest} days without anything new";

    private static int CountTools() =>
        TableDB.Singleton.ItemTable.Rows.Where(item => item.m_ItemType == (int)Item_Use_Type.GAMING && item.m_ItemTimeLimit < 0)
            .Sum(item => GameRecord.Items.getItemCount(item.m_ID));
}
