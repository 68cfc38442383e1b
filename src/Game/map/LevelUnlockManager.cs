using System.Collections;

namespace ClientCore;

/// <summary>Knows which levels are gates that the player still has to open.</summary>
public sealed class LevelUnlockManager : TSingleton<LevelUnlockManager>
{
    private LevelUnlockManager()
    {
    }

    /// <summary>Whether a level is a gate that is closed now.</summary>
    public bool UnlockCheck(int level)
    {
        if (level >= LevelManager.Singleton.getMaxLevel() || level < GameRecord.User.level) return false;
        if (GameRecord.Levels.getIsUnlocked(level) == 1) return false;
        return GetLevelBtnTable(level) is { m_IsLock: not 0 } row && (row.m_IsLock != 1 || HasKey(row));
    }

    /// <summary>Where somebody stands who has come as far as a level: before its gate while that is closed.</summary>
    public int GetPlace(int level) => UnlockCheck(level) ? level - 1 : level;

    /// <summary>The row of a level's button.</summary>
    public TableLevelBtn? GetLevelBtnTable(int level)
    {
        if (TableDB.Singleton.LevelBtnTable.Find(level) is { } row) return row;
        ToolsFunctions.LogError($"Init LevelUnlock Error! LevelBtnTable id error! id is[{level}]");
        return null;
    }

    /// <summary>Opens a gate before the player's eyes; the marker walks on to its level.</summary>
    public void Unlocked(int level, BigMap mapParent, LevelBtnEffectCtrl btnEffectCtrl)
    {
        Hurry.Through(mapParent.Node, mapParent.StartRoutine(Open()));

        IEnumerator Open()
        {
            yield return Wait.Seconds(0.1f);
            LevelUnlockAnimation.Open(btnEffectCtrl);
            yield return Wait.Seconds(1.2f);
            foreach (Node land in mapParent.warpContent.GetItemList()) land.Get<BigMapItem>()?.MakeWay();
            yield return mapParent.showLevelTipAnim(level, btnEffectCtrl);
        }
    }

    private static bool HasKey(TableLevelBtn row) =>
        row.m_UnLockMoneyCount > 0 || row.m_UnLockStars > 0 || row.m_UnLockFriendCount > 0;
}
