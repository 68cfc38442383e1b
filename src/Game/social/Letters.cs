using vorlat.messages;

namespace ClientCore;

/// <summary>
/// What the player does with letters. It counts at once, and each letter once: a second tap finds it gone. It is back when the
/// server has not heard of it; only what the player has taken stays taken, and the server is told later.
/// </summary>
public static class Letters
{
    private const int Heart = 10;

    private static UserSetting User => GameRecord.User;
    private static TableGameConfig Config => TableGameConfig.Row;
    private static Mail Box => Scene.Singleton.MailsData;

    /// <summary>How many hearts the player may still take today.</summary>
    public static int LeftToTake => Math.Max(0, Config.m_MaxGiveMeStamina - User.rewardTimes);

    /// <summary>Asks the server what lies in the box.</summary>
    /// <param name="heard">Hears whether an answer came.</param>
    public static void Ask(Action<bool>? heard = null) =>
        NetworkInterface.Singleton.GetConnection().SendMessage(new CSMailOperator(), heard);

    /// <summary>Takes the hearts out of letters, as many as today allows.</summary>
    /// <returns>How many there was room for, and how many came in bottles.</returns>
    public static (int Hearts, int Bottles) Take(params IEnumerable<MailData> letters)
    {
        MailData[] taken = [.. letters.Take(LeftToTake).Where(Box.Remove)];
        int gifts = taken.Count(Sign), bottles = Bottles();
        if (gifts > 0)
        {
            User.rewardTimes += gifts;
            ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.MAIL_GIVE_ME_STAMINA_PANEL, Enumerable.Repeat(Heart, gifts));
        }
        Send(E_MAIL_OPERATOR_TYPE.RECEIVE, taken);
        bottles = Bottles() - bottles;
        return (gifts - bottles, bottles);

        static int Bottles() => GameRecord.Items.getItemCount((int)Item_Type.SMALL_STAMINA_ITEM);
    }

    /// <summary>Gives a heart to everybody who asks for one, as long as today allows.</summary>
    /// <param name="done">The hearts are on their way.</param>
    public static void Give(MailData[] requests, Action done)
    {
        MailData[] answered = [.. requests.Take(Hearts.LeftToGive).Where(Box.Remove)];
        if (answered.Length == 0) return;
        Hearts.Count(answered.Length);
        Errand.Send(Request(E_MAIL_OPERATOR_TYPE.RECEIVE, answered), () =>
        {
            Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.SEND_STAMINA, 0, answered.Length, true);
            done();
        }, () =>
        {
            Hearts.Count(-answered.Length);
            PutBack(answered);
        });
    }

    /// <summary>Pushes at the gates of friends.</summary>
    public static void Help(params IEnumerable<MailData> requests) => Finish(E_MAIL_OPERATOR_TYPE.RECEIVE, requests);

    public static void ThrowAway(params IEnumerable<MailData> letters) => Finish(E_MAIL_OPERATOR_TYPE.DEL, letters);

    /// <summary>Asks for what lies in parcels; <see cref="MailPresents"/> gives it when the answer comes.</summary>
    public static void Open(params MailData[] parcels)
    {
        if (parcels.Length > 0) Errand.Send(Request(E_MAIL_OPERATOR_TYPE.RECEIVE, parcels));
    }

    /// <summary>Accepts or refuses those who would like to be friends.</summary>
    public static void Answer(E_APPLY_OP_TYPE answer, params IEnumerable<MailData> applications)
    {
        var request = new CSFriendApplyOperator { type = answer };
        MailData[] answered = [.. applications.Where(Box.Remove)];
        if (answered.Length == 0) return;
        request.applyUser.AddRange(answered.Select(letter => new ApplyData { userId = letter.userId }));
        // Whoever has become a friend all the same has nothing more to ask.
        Errand.Send(request, undo: () =>
            PutBack(answered.Where(letter => !Scene.Singleton.FriendsData.checkIsFriend(letter.userId))));
        // A new friend stands among the friends, and no longer among those who could become some.
        Friend friends = Scene.Singleton.FriendsData;
        friends.LastRequiredFriendTime = friends.LastRequiredRecommondDataTime = 0;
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

    /// <summary>Tells the server what it will hear again if it is lost: the player has no part in it.</summary>
    internal static void Send(E_MAIL_OPERATOR_TYPE type, MailData[] letters)
    {
        if (letters.Length > 0) NetworkInterface.Singleton.GetConnection().SendMessage(Request(type, letters));
    }

    private static void Finish(E_MAIL_OPERATOR_TYPE type, IEnumerable<MailData> letters)
    {
        MailData[] done = [.. letters.Where(Box.Remove)];
        if (done.Length > 0) Errand.Send(Request(type, done), undo: () => PutBack(done));
    }

    private static void PutBack(IEnumerable<MailData> letters)
    {
        Box.PutBack(letters);
        Friend.ShowAgain();
    }

    private static CSMailOperator Request(E_MAIL_OPERATOR_TYPE type, IEnumerable<MailData> letters)
    {
        var request = new CSMailOperator { type = type };
        request.mailID.AddRange(letters.Select(letter => letter.mailID));
        return request;
    }
}
