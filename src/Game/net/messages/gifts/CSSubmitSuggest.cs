namespace vorlat.messages;

/// <summary>A suggestion of the player.</summary>
public sealed class CSSubmitSuggest : Message
{
    [Field(1)] public string content { get; set; } = "";
}
