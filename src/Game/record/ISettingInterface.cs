namespace ClientCore;

/// <summary>One record of the player's state, stored as one text.</summary>
public interface ISettingInterface
{
    /// <summary>Replaces the record's content with that of its stored text.</summary>
    void Parse(string s);

    /// <summary>The text under which the record is stored.</summary>
    string Format();

    /// <summary>Gives every value its default.</summary>
    void Clear();
}
