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
        get => StringUtils.Base64StringToInt(_userData.stamina);
        set
        {
            if (isStaminaUnlimited) return;
            int old = stamina, most = Config?.m_MaxStamina ?? int.MaxValue;
            if (most == int.MaxValue) Stamina.LogMissingConfig();
            value = Math.Clamp(value, 0, most);
            _userData.stamina = StringUtils.IntToBase64String(value);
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
        get => StringUtils.Base64StringToInt(_userData.unlimitedStamina);
        set => Change(ref _userData.unlimitedStamina, value);
    }

    public bool isStaminaUnlimited => unlimitedStamina > SystemTime.Singleton.ServerTimeSecond;

    /// <summary>Server time of the last recovery step, 0 while stamina does not recover.</summary>
    public ref long staminaLastTime => ref _userData.staminaLastTime;

    public int diamond
    {
        get => StringUtils.Base64StringToInt(_userData.diamond);
        set => Change(ref _userData.diamond, value);
    }

    public int silver
    {
        get => StringUtils.Base64StringToInt(_userData.silver);
        set => Change(ref _userData.silver, value);
    }

    /// <summary>The currency of the point shop.</summary>
    public int ticket
    {
        get => StringUtils.Base64StringToInt(_userData.ticket);
        set => Change(ref _userData.ticket, value);
    }

    /// <summary>The battle tickets; the first look on a new day brings the free ones.</summary>
    public int battleTicket
    {
        get
        {
            if (SystemTime.Singleton.IsDayOver(_userData.lastGetFreeTicketTime))
            {
                _userData.lastGetFreeTicketTime = SystemTime.Singleton.ServerTime;
                AddBattleTickets(FreeTicketsADay);
                GameRecord.Singleton.SaveUser(true);
            }
            return StringUtils.Base64StringToInt(_userData.battleticket);
        }
        set => Change(ref _userData.battleticket, value);
    }

    /// <summary>All real-money prices that the player has paid, added up.</summary>
    public int rechargeCount
    {
        get => StringUtils.Base64StringToInt(_userData.rechargeCount);
        set
        {
            _userData.rechargeCount = StringUtils.IntToBase64String(value);
            GameRecord.Singleton.SaveUser(true);
        }
    }

    /// <summary>The levels started today; the first few rounds of three earn a battle ticket each.</summary>
    public int levelPlayTime
    {
        get => _userData.levelPlayTime;
        set
        {
            bool isFirst = SystemTime.Singleton.IsDayOver(_userData.lastLevelPlayTime);
            int plays = _userData.levelPlayTime = isFirst ? 1 : value;
            if (isFirst) _userData.lastLevelPlayTime = SystemTime.Singleton.ServerTime;
            int rewarded = PlaysForATicket * (Config?.m_MaxGetBattleTicketTime ?? 0);
            if (plays % PlaysForATicket == 0 && plays <= rewarded) AddBattleTickets(1);
            GameRecord.Singleton.SaveUser(true);
        }
    }

    /// <summary>The battle tickets that levels have earned today.</summary>
    public int TicketsWonToday =>
        SystemTime.Singleton.IsDayOver(_userData.lastLevelPlayTime)
            ? 0
            : Math.Min(_userData.levelPlayTime / PlaysForATicket, Config?.m_MaxGetBattleTicketTime ?? 0);

    // Everything else is in by now. The copy of the record before this one may still know what was there.
    private void CheckAmounts()
    {
        bool isWhole = Check(ref _userData.stamina) & Check(ref _userData.unlimitedStamina) & Check(ref _userData.rechargeCount)
            & Check(ref _userData.diamond) & Check(ref _userData.silver) & Check(ref _userData.ticket)
            & Check(ref _userData.battleticket);
        if (!isWhole) throw new FormatException("an amount cannot be read");

        static bool Check(ref string amount)
        {
            string nothing = StringUtils.IntToBase64String(0);
            if (amount == nothing || StringUtils.Base64StringToInt(amount) != 0) return true;
            amount = nothing;
            return false;
        }
    }

    private void AddBattleTickets(int count) => Change(ref _userData.battleticket, battleTicket + count);

    private static void Change(ref string amount, int value)
    {
        amount = StringUtils.IntToBase64String(value);
        GameRecord.Singleton.Changed();
        GameRecord.Singleton.SaveUser(true);
    }
}
