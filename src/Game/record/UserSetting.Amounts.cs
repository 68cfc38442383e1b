namespace ClientCore;

public sealed partial class UserSetting
{
    private const int FreeTicketsADay = 2;
    private const int PlaysForATicket = 3;

    /// <summary>
    /// The stamina. It stays within its bounds, in step with the timer that restores it, and unchanged while stamina
    /// is unlimited.
    /// </summary>
    public int stamina
    {
        get => StringUtils.Base64StringToInt(userData.stamina);
        set
        {
            if (SystemTime.Singleton.ServerTimeSecond < unlimitedStamina) return;
            int old = stamina, most = Config?.m_MaxStamina ?? int.MaxValue;
            if (most == int.MaxValue) Stamina.LogMissingConfig();
            value = Math.Clamp(value, 0, most);
            Tell("UIMainTop", MAIN_UI_UPDATE_TYPE.STAMINA, old, value);
            Tell("UIGetAward", MAIN_UI_UPDATE_TYPE.STAMINA, old);

            userData.stamina = StringUtils.IntToBase64String(value);
            // Full stamina does not recover: the time for the next point begins when some is missing.
            if (old >= most) staminaLastTime = 0;
            if (value < most) Stamina.Singleton.Init();
            else Stamina.Singleton.TimerStop();
            GameRecord.Singleton.SaveUser(true);
        }
    }

    /// <summary>The server second until which stamina is unlimited.</summary>
    public int unlimitedStamina
    {
        get => StringUtils.Base64StringToInt(userData.unlimitedStamina);
        set => userData.unlimitedStamina = StringUtils.IntToBase64String(value);
    }

    /// <summary>Server time of the last recovery step, 0 while stamina does not recover.</summary>
    public ref long staminaLastTime => ref userData.staminaLastTime;

    // Windows hear of a change before it is stored: one that reads the record meanwhile still sees the old amount.
    // Whoever changes an amount queues the record.

    public int diamond
    {
        get => StringUtils.Base64StringToInt(userData.diamond);
        set
        {
            int old = diamond;
            Tell("UIMainTop", MAIN_UI_UPDATE_TYPE.DIAMOND, old, value);
            Tell("UIGetAward", MAIN_UI_UPDATE_TYPE.DIAMOND, old);
            Tell("Event", EVENT_UI_UPDATE_TYPE.DIAMOND, old, value);
            Tell("GameShop", MAIN_UI_UPDATE_TYPE.DIAMOND, old, value);
            Tell("UIPointShop", MAIN_UI_UPDATE_TYPE.DIAMOND, old, value);
            Tell("BattleMap", MAIN_UI_UPDATE_TYPE.DIAMOND, old, value);
            userData.diamond = StringUtils.IntToBase64String(value);
        }
    }

    public int silver
    {
        get => StringUtils.Base64StringToInt(userData.silver);
        set
        {
            int old = silver;
            Tell("UIMainTop", MAIN_UI_UPDATE_TYPE.SILVER, old, value);
            Tell("UIGetAward", MAIN_UI_UPDATE_TYPE.SILVER, old);
            Tell("Event", EVENT_UI_UPDATE_TYPE.SILVER, old, value);
            Tell("GameShop", MAIN_UI_UPDATE_TYPE.SILVER, old, value);
            Tell("BattleMap", MAIN_UI_UPDATE_TYPE.SILVER, old, value);
            userData.silver = StringUtils.IntToBase64String(value);
        }
    }

    /// <summary>The currency of the point shop.</summary>
    public int ticket
    {
        get => StringUtils.Base64StringToInt(userData.ticket);
        set
        {
            int old = ticket;
            Tell("UIGetAward", MAIN_UI_UPDATE_TYPE.TICKET, old, value);
            Tell("UIPointShop", MAIN_UI_UPDATE_TYPE.TICKET, old, value);
            Tell("GameShop", MAIN_UI_UPDATE_TYPE.TICKET, old, value);
            userData.ticket = StringUtils.IntToBase64String(value);
        }
    }

    /// <summary>The battle tickets; the first look on a new day brings the free ones.</summary>
    public int battleTicket
    {
        get
        {
            long now = SystemTime.Singleton.ServerTime;
            if (!SystemTime.Singleton.IsTheSameDay(userData.lastGetFreeTicketTime, now))
            {
                userData.lastGetFreeTicketTime = now;
                AddBattleTickets(FreeTicketsADay);
                GameRecord.Singleton.SaveUser(true);
            }
            return StringUtils.Base64StringToInt(userData.battleticket);
        }
        set
        {
            int old = battleTicket;
            Tell("BattleMap", MAIN_UI_UPDATE_TYPE.BATTLE_TICKET, old, value);
            Tell("UIGetAward", MAIN_UI_UPDATE_TYPE.BATTLE_TICKET, old, value);
            userData.battleticket = StringUtils.IntToBase64String(value);
        }
    }

    /// <summary>All real-money prices that the player has paid, added up.</summary>
    public int rechargeCount
    {
        get => StringUtils.Base64StringToInt(userData.rechargeCount);
        set
        {
            userData.rechargeCount = StringUtils.IntToBase64String(value);
            GameRecord.Singleton.SaveUser(true);
        }
    }

    /// <summary>The levels started today; the first few rounds of three earn a battle ticket each.</summary>
    public int levelPlayTime
    {
        get => userData.levelPlayTime;
        set
        {
            long now = SystemTime.Singleton.ServerTime;
            bool isToday = SystemTime.Singleton.IsTheSameDay(userData.lastLevelPlayTime, now);
            int plays = userData.levelPlayTime = isToday ? value : 1;
            userData.lastLevelPlayTime = now;
            int rewarded = PlaysForATicket * (Config?.m_MaxGetBattleTicketTime ?? 0);
            if (plays % PlaysForATicket == 0 && plays <= rewarded) AddBattleTickets(1);
            GameRecord.Singleton.SaveUser(true);
        }
    }

    private void AddBattleTickets(int count) =>
        userData.battleticket = StringUtils.IntToBase64String(battleTicket + count);

    private static void Tell(string window, params object[] change) =>
        UIManager.Singleton.OnDateChange(window, true, change);
}
