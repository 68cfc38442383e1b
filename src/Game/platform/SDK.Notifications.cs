namespace ClientCore;

// Reminders for a player who is elsewhere. They are planned when the game goes out of sight and dropped when it comes back.
public sealed partial class SDK
{
    private const int Noon = 12, Evening = 18, Daily = 4;

    /// <summary>Plans the reminder that the hearts are full; when none grow, one at six in the evening.</summary>
    public void makeStaminaNotification()
    {
        Stamina stamina = Stamina.Singleton;
        if (User.stamina >= stamina.MaxStamina || stamina.TimerSpacing < 1 || User.isStaminaUnlimited) return;
        long since = Time.ServerTime - User.staminaLastTime;
        long wait = (long)stamina.TimerSpacing * (stamina.MaxStamina - User.stamina) - since % stamina.TimerSpacing;
        if (User.staminaLastTime > 0)
            RemindOfHearts("stamina_full", TEXTINFO_TYPE.NOTIFICATION_STAMINA_FULL, Time.ServerTimeSecond + (int)(wait / 1000));
        else if (CheckNeedEnergy6pmNotify())
            RemindOfHearts("stamina_full2", TEXTINFO_TYPE.NOTIFICATION_STAMINA_CHALLENGE, Time.Today(Evening));
    }

    /// <summary>Plans the reminder of the next meal, for whoever finds the fair: at noon, or at six in the evening.</summary>
    public void makeStaminaNotificationLunchDinner()
    {
        if (!ToolsFunctions.IsConnectNet() || !HubButtons.Events.IsShown) return;
        Time.GetCurTimeInt(out int hour, out _, out _);
        if (hour < Noon) Remind("stamina_lunch", TEXTINFO_TYPE.NOTIFICATION_STAMINA_LUNCH, Time.Today(Noon));
        else if (hour < Evening) Remind("stamina_dinner", TEXTINFO_TYPE.NOTIFICATION_STAMINA_DINNER, Time.Today(Evening));
    }

    public void cancelAllNotification()
    {
        if (getEnabled) Platform.cancelAllLocalNotification();
    }

    /// <summary>Lets others reach this device under the player's id.</summary>
    public void addRemoteNotification() =>
        Platform.addRemoteNotification(SDKText.Write(new RemoveteNotificationJson { pid = $"{User.userID}" }));

    // Once a day, before its time.
    private static bool CheckNeedEnergy6pmNotify()
    {
        Time.GetCurTimeInt(out int hour, out _, out _);
        return hour < Evening && !Time.IsTheSameDay(GameRecord.System.GetLastNotifyEnergyTime(), Time.ServerTimeSecond);
    }

    private void RemindOfHearts(string key, TEXTINFO_TYPE text, int time)
    {
        Remind(key, text, time);
        GameRecord.System.SaveLastNotifyEnergyTime(time);
    }

    private void Remind(string key, TEXTINFO_TYPE text, int time)
    {
        if (!getEnabled) return;
        int now = Time.ServerTimeSecond;
        ToolsFunctions.Log($"add local notification:{key},time{time - now},ts:{now} {time - now}");
        Platform.addLocalNotification(key,
            ToolsFunctions.GetUserName(User.userName, User.userID) + TDictionary.SGetString(text), time, Daily);
    }
}
