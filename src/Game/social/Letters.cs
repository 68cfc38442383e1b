using vorlat.messages;

namespace ClientCore;

/// <summary>What the player does with letters. It counts at once, and each letter once: a second tap finds it gone.</summary>
public static class Letters
{
    private const int Heart = 10;

    private static UserSetting User => GameRecord.User;
    private static TableGameConfig Config => TableGameConfig.Row;
    private static Mail Box => Scene.Singleton.MailsData;

    /// <summary>How many hearts the player may still take today.</summary>
    public static int LeftToTake => Math.Max(0, Config.m_MaxGiveMeStamina - User.rewardTimes);

    /// <summary>Asks the server what lies in the box.</summary>
    public static void Ask()
    {
        if (ToolsFunctions.IsConnectNet()) NetworkInterface.Singleton.GetConnection().SendMessage(new CSMailOperator());
    }

    /// <summary>Takes the hearts out of letters, as many as today allows.</summary>
    /// <returns>How many there was room for, and how many came in bottles.</returns>
    public static (int Hearts, int Bottles) Take(params IEnumerable<MailData> letters)
    {
        MailData[] taken = [.. letters.Take(LeftToTake).Where(Box.Remove)];
        int gifts = taken.Count(Sign), bottles = Bottles();
        User.rewardTimes += gifts;
        ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.MAIL_GIVE_ME_STAMINA_PANEL, Enumerable.Repeat(Heart, gifts));
        Send(E_MAIL_OPERATOR_TYPE.RECEIVE, taken);
        bottles = Bottles() - bottles;
        return (gifts - bottles, bottles);

        static int Bottles() => GameRecord.Items.getItemCount((int)Item_Type.SMALL_STAMINA_ITEM);
    }

    /// <summary>Gives a heart to everybody who asks for one, as long as today allows; answers how many.</summary>
    public static int Give(params IEnumerable<MailData> requests)
    {
        MailData[] answered = [.. requests.Take(Hearts.LeftToGive).Where(Box.Remove)];
        if (answered.Length == 0) return 0;
        User.sendTimes += answered.Length;
        GameRecord.Singleton.SaveUser(true);
        Send(E_MAIL_OPERATOR_TYPE.RECEIVE, answered);
        return answered.Length;
    }

    /// <summary>Pushes at the gates of friends.</summary>
    public static void Help(params IEnumerable<MailData> requests) =>
        Send(E_MAIL_OPERATOR_TYPE.RECEIVE, [.. requests.Where(Box.Remove)]);

    public static void ThrowAway(params IEnumerable<MailData> letters) =>
        Send(E_MAIL_OPERATOR_TYPE.DEL, [.. letters.Where(Box.Remove)]);

    /// <summary>Asks for what lies in parcels; <see cref="MailPresents"/> gives it when the answer comes.</summary>
    public static void Open(params IEnumerable<MailData> parcels) => Send(E_MAIL_OPERATOR_TYPE.RECEIVE, [.. parcels]);

    /// <summary>Accepts or refuses those who would like to be friends.</summary>
    public static void Answer(E_APPLY_OP_TYPE answer, params IEnumerable<MailData> applications)
    {
        var request = new CSFriendApplyOperator { type = answer };
        MailData[] answered = [.. applications.Where(Box.Remove)];
        if (answered.Length == 0) return;
        request.applyUser.AddRange(answered.Select(letter => new ApplyData { userId = letter.userId }));
        if (answer == E_APPLY_OP_TYPE.AGREE) Box.Expect(answered);
        NetworkInterface.Singleton.GetConnection().SendMessage(request, isHeard =>
        {
            if (!isHeard) PutBack();
        });
        Scene.Singleton.FriendsData.LastRequiredFriendTime = 0;
    }

    /// <summary>The answer to an application did not get through: the player sees the letter again.</summary>
    public static void PutBack()
    {
        if (!Box.PutBack()) return;
        PMessagePop.ShowWith(TEXTINFO_TYPE.RECEIVE_FAILED);
        UIManager.Singleton.OnDateChange(UIWindowType.UI_FRIEND_MAIN, true, [E_FRIEND_DATE_CHANGE_TYPE.COMMON]);
    }

    /// <summary>The server hands over once more what was taken just before the game was killed: it is only told again.</summary>
    public static List<MailData> WithoutTaken(List<MailData> letters)
    {
        MailData[] taken = [.. letters.Where(letter => Receipts.IsSigned(NameOf(letter)))];
        Send(E_MAIL_OPERATOR_TYPE.DEL, taken);
        return [.. letters.Except(taken)];
    }

    /// <summary>Signs for what a letter brings; false when that was done before.</summary>
    internal static bool Sign(MailData letter) => Receipts.Sign(NameOf(letter));

    private static string NameOf(MailData letter) => $"letter {letter.mailID} {letter.sendTime}";

    internal static void Send(E_MAIL_OPERATOR_TYPE type, MailData[] letters)
    {
        if (letters.Length == 0) return;
        var request = new CSMailOperator { type = type };
        request.mailID.AddRange(letters.Select(letter => letter.mailID));
        NetworkInterface.Singleton.GetConnection().SendMessage(request);
    }
}
