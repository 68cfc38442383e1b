namespace Neighbours;

/// <summary>
/// The gift codes that players have used. An answer may get lost when the game is killed, so a code is good again until the
/// player has asked for something else in the same run; the game signs for what it was given and gives nothing twice.
/// </summary>
internal sealed class Codes(Village village)
{
    /// <summary>The answer to a good code.</summary>
    public const int Accepted = -1;

    private const int Used = 1, SameKind = 5;

    private readonly Dictionary<long, string> _unheard = [];

    /// <summary>Notes that a player uses a code, and says whether he may.</summary>
    public int Take(long player, TableGiftCode code)
    {
        if (village.Book.Number("select count(*) from code where player = $0 and code = $1 and sure = 1", player,
            code.m_Code) > 0)
            return Used;
        if (village.Book.Number("select count(*) from code where player = $0 and kind = $1 and code <> $2", player, code.m_Kind,
            code.m_Code) > 0)
            return SameKind;
        village.Book.Write("insert or ignore into code (player, code, kind) values ($0, $1, $2)", player, code.m_Code,
            code.m_Kind);
        _unheard[player] = code.m_Code;
        return Accepted;
    }

    /// <summary>The player has heard the last answer.</summary>
    public void Confirm(long player)
    {
        if (_unheard.Remove(player, out string? code))
            village.Book.Write("update code set sure = 1 where player = $0 and code = $1", player, code);
    }
}
