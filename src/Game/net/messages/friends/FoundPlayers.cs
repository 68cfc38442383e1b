namespace vorlat.messages;

/// <summary>Players that the server recommends as friends.</summary>
public sealed class SCFriendRemmondData : Message
{
    [Field(1)] public List<ApplyData> remmondData { get; } = [];

    /// <summary>1 marks the list of the club; any other value is the ordinary one.</summary>
    [Field(2)] public int isFake { get; set; }
}

/// <summary>The players found under an id.</summary>
public sealed class SCFriendSearchData : Message
{
    [Field(1)] public List<ApplyData> SearchData { get; } = [];
}
