namespace Neighbours;

/// <summary>
/// The gift codes that players have used. Nobody can tell whether an answer arrived, so the same code is always good again: the
/// game signs for what it was given and gives nothing twice.
/// </summary>
internal sealed class Codes(Village village)
{
    /// <summary>The answer to a good code.</summary>
    public const int Accepted = -1;

    private const int SameKind = 5;

    /// <summary>Notes that a player uses a code, and says whether he may.</summary>
    public int Take(long player, TableGiftCode code)
    {
        if (village.Book.Number("select count(*) from code where player = $0 and kind = $1 and code <> $2", player, code.m_Kind,
            code.m_Code) > 0)
            return SameKind;
        village.Book.Write("insert or ignore into code (player, code, kind) values ($0, $1, $2)", player, code.m_Code,
            code.m_Kind);
        return Accepted;
    }
}
