namespace ClientCore;

/// <summary>Reminders outside the game: a desktop gets none.</summary>
public sealed partial class SDK
{
    /// <summary>Plans the reminder that stamina is full.</summary>
    public void makeStaminaNotification()
    {
    }

    /// <summary>Plans the reminders of stamina at noon and in the evening.</summary>
    public void makeStaminaNotificationLunchDinner()
    {
    }

    public void cancelAllNotification()
    {
    }

    /// <summary>Lets others reach this device under the player's id.</summary>
    public void addRemoteNotification(string jsonString)
    {
    }

    /// <summary>Asks whether the game was opened through the link of a friend.</summary>
    public void checkNeedAddFriend()
    {
    }
}
