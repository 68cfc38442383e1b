namespace ClientCore;

/// <summary>Knows the levels that exist and where the player stands among them.</summary>
public sealed class LevelManager : TSingleton<LevelManager>
{
    public int m_CurLevel;
    public int m_CurTipLevel;
    public int m_CurBattleTipLevel;

    private LevelManager()
    {
    }

    public int getMaxLevel() => int.MaxValue;

    public int getMaxBattleLevel() => int.MaxValue;
}
