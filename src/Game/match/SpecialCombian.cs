namespace ClientCore;

/// <summary>Two specials swapped with each other, or a bomb with a fruit: finds out what the pair does together.</summary>
public sealed partial class SpecialCombian
{
    private int m_specialCount;

    /// <summary>Looks at a swapped pair.</summary>
    public void getSpecialTypes(BasePiece? from, BasePiece? to) => resetVars();

    public bool haveSpecialInExchange() => m_specialCount > 0;

    /// <summary>Sets the pair off.</summary>
    public void goSpecialCrush() => resetVars();

    public void resetVars() => m_specialCount = 0;
}
