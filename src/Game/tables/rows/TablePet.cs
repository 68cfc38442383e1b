namespace ClientCore;

/// <summary>An animal of the grove.</summary>
public sealed class TablePet : TableInterface
{
    /// <summary>Its portrait has the same number.</summary>
    [Refers("Avatar")] public int m_ID;
    public string m_Name;
    public float m_PetHeight;
    public string m_Desc;
    /// <summary>The item that stands for it in lists of awards.</summary>
    [Refers("Item")] public int m_ShowItemID;
    [Names("Prefabs/Animations/shizhuang/")] public string m_PrefabName;
    public int m_Level;
    public string m_SkillDesc;
    public int m_CoolingTime;
    /// <summary>How often its thanks for food are the better award, m_CriticalID; 1 is always.</summary>
    public float m_CriticalChance;
    [Refers("Award")] public int m_CriticalID;
    /// <summary>Its thanks for food.</summary>
    [Refers("Award")] public int m_AwardID;
    [Picture] public string m_BattleImage;
    [Picture] public string m_ReadyImage;
    [Picture] public string m_UnlockTexture;
    [Picture] public string m_LockedTexture;
    [Picture] public string m_UnlockedAvatar;
    [Picture] public string m_LockedAvatar;
    /// <summary>What it throws onto the board where it is the boss, and how much at once.</summary>
    public string m_InGameSkill;
    public int m_SkillNum;
    [Refers("PetTalk")] public int[] m_TalkID;
    [Picture] public string m_LockedManualShow;
    /// <summary>The level that brings it; -1 and below: it comes in another way.</summary>
    public int m_ObtainLevel;
    public float m_LikProbabily;
    public int m_LikeLastTime;
    public int m_LikeIntervalTime;
    /// <summary>What it may wish for, and how often.</summary>
    [Refers("Item"), Beside(nameof(m_LikeItemsWeight))] public int[] m_LikeItems;
    public int[] m_LikeItemsWeight;
    public int m_maxLikingValue;
    [Refers("PetTalk")] public int[] m_HomelandTalkID;
    [Refers("Item")] public int[] m_CanDressItem;
    /// <summary>TRUE: it walks by in the race of the week.</summary>
    public string m_CanShowInWeekMatch;
    /// <summary>What it does in a duel; the next column says how much.</summary>
    [Beside(nameof(m_BattleSkillParam))] public int[] m_BattleSkillID;
    public int[] m_BattleSkillParam;
    public string m_BattleSkillDesc;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Name);
        s.Parse(ref m_PetHeight);
        s.Parse(ref m_Desc);
        s.Parse(ref m_ShowItemID);
        s.Parse(ref m_PrefabName);
        s.Parse(ref m_Level);
        s.Parse(ref m_SkillDesc);
        s.Parse(ref m_CoolingTime);
        s.Parse(ref m_CriticalChance);
        s.Parse(ref m_CriticalID);
        s.Parse(ref m_AwardID);
        s.Parse(ref m_BattleImage);
        s.Parse(ref m_ReadyImage);
        s.Parse(ref m_UnlockTexture);
        s.Parse(ref m_LockedTexture);
        s.Parse(ref m_UnlockedAvatar);
        s.Parse(ref m_LockedAvatar);
        s.Parse(ref m_InGameSkill);
        s.Parse(ref m_SkillNum);
        s.Parse(ref m_TalkID);
        s.Parse(ref m_LockedManualShow);
        s.Parse(ref m_ObtainLevel);
        s.Parse(ref m_LikProbabily);
        s.Parse(ref m_LikeLastTime);
        s.Parse(ref m_LikeIntervalTime);
        s.Parse(ref m_LikeItems);
        s.Parse(ref m_LikeItemsWeight);
        s.Parse(ref m_maxLikingValue);
        s.Parse(ref m_HomelandTalkID);
        s.Parse(ref m_CanDressItem);
        s.Parse(ref m_CanShowInWeekMatch);
        s.Parse(ref m_BattleSkillID);
        s.Parse(ref m_BattleSkillParam);
        s.Parse(ref m_BattleSkillDesc);
    }
}
