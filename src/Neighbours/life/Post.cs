namespace Neighbours;

/// <summary>What a letter is about; the texts are found by these names.</summary>
internal enum Letter
{
    Hello,
    Heart,
    Ask,
    Gate,
    Thanks,
    Passed,
    Spring,
    Summer,
    Autumn,
    Winter,
    Week,
}

/// <summary>The player's mail box. It takes five letters a day from the neighbours.</summary>
internal sealed class Post(Village village)
{
    private const int LettersADay = 5;

    /// <summary>The letters that came today.</summary>
    public int Today(Player player) => (int)village.Book.Number(
        "select count(*) from mail where player = $0 and time >= $1", player.Id, Midnight);

    /// <summary>The second of today's first letter, or now.</summary>
    public int FirstToday(Player player) => (int)village.Book.Number(
        "select min(time) from mail where player = $0 and time >= $1", player.Id,
        Midnight) is > 0 and var first ? first : village.Time.Second;

    public bool HasToday(Player player, TableRobot sender) => village.Book.Number(
        "select count(*) from mail where player = $0 and sender = $1 and time >= $2", player.Id, sender.UserID,
        Midnight) > 0;

    /// <summary>Whether such a letter of a neighbour still lies in the box, and he waits for an answer.</summary>
    public bool Waits(Player player, TableRobot sender, E_MAIL_TYPE type) => village.Book.Number(
        "select count(*) from mail where player = $0 and sender = $1 and type = $2 and gone = 0", player.Id, sender.UserID,
        (int)type) > 0;

    /// <summary>Whoever has come through a gate no longer asks for help with it.</summary>
    public void ForgetOpenGates(Player player) => village.Book.Write("update mail set gone = 1 where player = $0 and type = $1"
        + " and level < (select level from road where player = $0 and neighbour = sender)",
        player.Id, (int)E_MAIL_TYPE.UNLOCK_APPLY);

    /// <summary>When a neighbour last wrote about something, in seconds.</summary>
    public int Last(Player player, Letter letter, long sender = 0) => (int)village.Book.Number(
        "select max(time) from mail where player = $0 and text like $1 and $2 in (0, sender)", player.Id,
        $"LETTER_{letter.ToString().ToUpperInvariant()}%", sender);

    /// <summary>Writes a letter in the neighbour's own words; false when the box is full for today.</summary>
    /// <param name="award">A present: a row of the awards.</param>
    public bool Write(Player player, TableRobot sender, Letter letter, int level = 0, int award = 0)
    {
        if (Today(player) >= LettersADay || Words(player, sender, letter) is not { } text) return false;
        E_MAIL_TYPE type = letter switch
        {
            Letter.Hello => E_MAIL_TYPE.FRIEND_APPLY,
            Letter.Heart => E_MAIL_TYPE.ENERGY_SEND,
            Letter.Ask => E_MAIL_TYPE.ENERGY_APPLY,
            Letter.Gate => E_MAIL_TYPE.UNLOCK_APPLY,
            _ => E_MAIL_TYPE.SYSTEM,
        };
        village.Book.Write(
            "insert into mail (player, sender, type, time, text, level, award) values ($0, $1, $2, $3, $4, $5, $6)",
            player.Id, sender.UserID, (int)type, village.Time.Second, text, level, award);
        return true;
    }

    /// <summary>What lies in the box, the newest first.</summary>
    public List<MailData> Box(Player player)
    {
        Dictionary<long, int> levels = village.Road.Levels(player);
        return village.Book.Read(row =>
        {
            (long id, int level, int award) = (row.GetInt64(1), row.GetInt32(5), row.GetInt32(6));
            TableRobot? sender = TableRobot.Find(id);
            MailData mail = new()
            {
                mailID = row.GetInt32(0),
                type = (E_MAIL_TYPE)row.GetInt32(2),
                userId = id,
                userName = sender?.FullName ?? "",
                headId = sender?.m_AvatarID ?? 1,
                sendTime = row.GetInt32(3),
                unlocalLevel = (E_MAIL_TYPE)row.GetInt32(2) == E_MAIL_TYPE.UNLOCK_APPLY ? level : 0,
                content = Read(row.GetString(4), sender, level, award),
                level = levels.GetValueOrDefault(id, 1),
            };
            if (award > 0) (mail.item = new()).mailItem.Add(award);
            return mail;
        }, "select id, sender, type, time, text, level, award from mail where player = $0 and gone = 0 order by time desc, id desc", player.Id);
    }

    public SCMailCount Count(Player player)
    {
        Dictionary<int, int> kinds = village.Book.Read(row => (row.GetInt32(0), row.GetInt32(1)),
            "select type, count(*) from mail where player = $0 and gone = 0 group by type", player.Id).ToDictionary();
        return new()
        {
            mailCount = kinds.Values.Sum(),
            energySendCount = kinds.GetValueOrDefault((int)E_MAIL_TYPE.ENERGY_SEND),
            energyApplyCount = kinds.GetValueOrDefault((int)E_MAIL_TYPE.ENERGY_APPLY),
        };
    }

    /// <summary>The second at which this day has begun.</summary>
    private int Midnight => village.Time.Second - village.Time.SecondsOfDay;

    // Of all that his temper has to say, what the player has read least often.
    private string? Words(Player player, TableRobot sender, Letter letter)
    {
        string name = $"LETTER_{letter}_{(Temper)sender.m_Trait}".ToUpperInvariant();
        if (TDictionary.SGetString(name) != "") return name;
        Dictionary<string, long> read = village.Book.Read(row => (row.GetString(0), row.GetInt64(1)),
            "select text, count(*) from mail where player = $0 and text like $1 group by text", player.Id,
            name + "%").ToDictionary();
        return Enumerable.Range(1, 9).Select(number => $"{name}_{number}").TakeWhile(text => TDictionary.SGetString(text) != "")
            .OrderBy(text => read.GetValueOrDefault(text))
            .ThenBy(text => Chance.Of(sender.m_ID, player.Id, text[^1])).FirstOrDefault();
    }

    private static string Read(string text, TableRobot? sender, int level, int award)
    {
        string words = TDictionary.SGetString(text, [level]);
        return award > 0 && sender != null ? $"Dear gardener,\n{words}\nYours, {sender.m_Name}" : words;
    }

    private enum Temper
    {
        Hasty = 1,
        Dozy,
        Grand,
        Nosy,
        Shy,
        Cheeky,
    }
}
