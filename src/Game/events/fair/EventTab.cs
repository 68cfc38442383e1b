namespace ClientCore;

/// <summary>A tab of the fair.</summary>
/// <param name="Panel">The layout of what stands behind it.</param>
/// <param name="Icon">The picture above its caption.</param>
public sealed record EventTab(E_EVENT_UI_SELECT_TYPE Type, TEXTINFO_TYPE Caption, string Panel, string Icon)
{
    /// <summary>Whether the settings offer it.</summary>
    public required Func<bool> IsOpen { get; init; }

    /// <summary>The tabs stand in the order of these numbers.</summary>
    public required Func<int> Place { get; init; }

    /// <summary>What it sells, if it sells one thing: the tab goes with its offer.</summary>
    public GiftPack? Pack { get; init; }

    /// <summary>What else it waits for.</summary>
    public Func<bool> When { get; init; } = () => true;

    /// <summary>Whether something waits there that costs nothing.</summary>
    public Func<bool> HasPresent { get; init; } = () => false;

    public bool IsShown => IsOpen() && When() && (Pack is null || GiftManager.Singleton.GiftCheck(Pack.Kind));

    /// <summary>Whether it has a task or an offer that the player has not looked at today.</summary>
    public bool IsUnseen =>
        GameRecord.User.eventIsLook[(int)Type] == 0 && (Pack is not null || Type == E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK);

    /// <summary>
    /// Whether its task or offer is new. What was left yesterday calls nobody again; the winter parcel does in the next winter.
    /// </summary>
    public bool IsNew => IsUnseen && (Pack is null || LookTime <= Pack.Since
        || (Type == E_EVENT_UI_SELECT_TYPE.CHRISTMAS
            && SystemTime.Singleton.GetDateInt(LookTime) / 10000 < SystemTime.Singleton.Year));

    private long LookTime => GameRecord.User.eventIsLookTime[(int)Type];

    /// <summary>The name of its red dot, for a present, and of the pale one, for what is only new.</summary>
    public string Dot => $"event {Type}";
    public string PaleDot => $"new event {Type}";

    /// <summary>The player looks at it.</summary>
    public void Look()
    {
        UserSetting user = GameRecord.User;
        if (user.eventIsLook[(int)Type] != 0) return;
        (user.eventIsLook[(int)Type], user.eventIsLookTime[(int)Type]) = (1, SystemTime.Singleton.ServerTime);
        GameRecord.Singleton.SaveUser(true);
    }
}
