namespace vorlat.messages;

/// <summary>The whole player record as it travels between the game and its server.</summary>
public sealed class PlayerData
{
    public UserData? userData { get; set; }
    public List<Item> itemList { get; } = [];
    public List<Level> levelList { get; } = [];
    public List<Pet> petList { get; } = [];
    public List<TaskData> taskData { get; } = [];
    public UnLockLevel? unLockLevelData { get; set; }
}

/// <summary>The request that stores the player record on the server.</summary>
public sealed class CSSavePlayerData
{
    public PlayerData? playerData { get; set; }
    public string version { get; set; } = "";
    public bool bForce { get; set; }
    public long localTime { get; set; }
}

/// <summary>One stack of the inventory.</summary>
public sealed class Item
{
    public int itemId { get; set; }
    public int itemCount { get; set; }
    public int getTime { get; set; } = -1;
}

/// <summary>The result of one level.</summary>
public sealed class Level
{
    public int level { get; set; }
    public int stars { get; set; }
    public int score { get; set; }
    public int isUnlocked { get; set; }
    public int failedCount { get; set; }
}

/// <summary>The level whose gate friends are asked to open.</summary>
public sealed class UnLockLevel
{
    public int level { get; set; }
    public int helpCount { get; set; }
}

/// <summary>One owned pet.</summary>
public sealed class Pet
{
    public int id { get; set; }
    public int isPlay { get; set; }
    public int lastCollectTime { get; set; }
    public int isCheckInManual { get; set; }
    public int likingDegree { get; set; }
    public int lastFeedTime { get; set; }
    public int hatItemID { get; set; }
    public int glassItemID { get; set; }
    public int decorItemID { get; set; }
}

/// <summary>The progress of one task condition.</summary>
public sealed class TaskData
{
    public int type { get; set; }
    public int key { get; set; }
    public int value { get; set; }
}
