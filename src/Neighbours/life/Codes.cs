namespace Neighbours;

/// <summary>
/// The gift codes that players have used. Nobody can tell whether an answer arrived, so the same code is good again for a day:
/// the game signs for what it was given and gives nothing twice.
/// </summary>
internal sealed class Codes(Village village)
{
    private const int Used = 1, SameKind = 5;

    private const int ADay = (int)SystemTime.SECONDS_PER_DAY;

    /// <summary>Notes that a player uses a code, and says whether he may.</summary>
    public int Take(long player, TableGiftCode code)
    {
        int now = village.Time.Second;
        // When it was first used. Older versions wrote 1 when they took the answer for heard, and 0 before.
        if (village.Book.Number("select sure from code where player = $0 and code = $1", player, code.m_Code) is > 0 and var first
            && first < now - ADay)
            return Used;
        if (village.Book.Number("select count(*) from code where player = $0 and kind = $1 and code <> $2", player, code.m_Kind,
            code.m_Code) > 0)
            return SameKind;
        village.Book.Write("insert into code (player, code, kind, sure) values ($0, $1, $2, $3)"
            + " on conflict do update set sure = $3 where sure = 0", player, code.m_Code, code.m_Kind, now);
        return SCExchange.Accepted;
    }
}
