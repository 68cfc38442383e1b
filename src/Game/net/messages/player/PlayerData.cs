namespace vorlat.messages;

/// <summary>The whole player record as it travels between the game and its server.</summary>
public sealed class PlayerData : Message
{
    [Field(1)] public UserData? userData { get; set; }
    [Field(2)] public List<Item> itemList { get; } = [];
    [Field(3)] public List<Level> levelList { get; } = [];
    [Field(4)] public List<Pet> petList { get; } = [];
    [Field(5)] public List<TaskData> taskData { get; } = [];
    [Field(6)] public UnLockLevel? unLockLevelData { get; set; }
}
