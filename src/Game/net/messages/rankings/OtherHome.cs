namespace vorlat.messages;

/// <summary>What can be asked about the homes of others.</summary>
public enum E_OTHER_PLAYER_PET_OPERATOR_TYPE
{
    ASK_RANK,
    ASK_USER_DATA,
    LIKE,
}

/// <summary>Asks for the ranking of homes, visits one or likes one.</summary>
public sealed class CSOtherPlayerPetOperator : Message
{
    [Required(1)] public E_OTHER_PLAYER_PET_OPERATOR_TYPE type { get; set; }

    /// <summary>-1 visits a home of the server's choice.</summary>
    [Field(2)] public long userId { get; set; }
}

/// <summary>The home of another player.</summary>
public sealed class SCOtherPlayerPetData : Message
{
    [Required(1)] public long id { get; set; }
    [Field(2)] public int homeLandLevel { get; set; }
    [Field(3)] public string name { get; set; } = "";
    [Field(4)] public List<Pet> petList { get; } = [];
    [Field(5)] public int likeCount { get; set; }

    /// <summary>A positive value makes a special host show the home.</summary>
    [Field(6)] public int robotTableID { get; set; }
}
