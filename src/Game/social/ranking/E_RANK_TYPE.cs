namespace ClientCore;

/// <summary>The two rankings of a level.</summary>
public enum E_RANK_TYPE
{
    FRIEND,
    ALL,
}
