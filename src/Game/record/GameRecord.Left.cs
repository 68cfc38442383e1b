using vorlat.messages;

namespace ClientCore;

// A player has left his account on this computer. The server's copy of it lacks what only the game knows: tries at the
// race, chests that were opened, meals given today. That waits here until he comes back.
public sealed partial class GameRecord
{
    private const string kLeftTimeKey = "left";

    private static string KeyOfLeft(GAME_RECORD_TYPE type) => $"{kLeftTimeKey}.{s_keys[(int)type]}";

    /// <summary>Puts aside what goes with the copy that the server has just confirmed.</summary>
    public void PutAside()
    {
        foreach (GAME_RECORD_TYPE type in (GAME_RECORD_TYPE[])[GAME_RECORD_TYPE.USERSETTING, GAME_RECORD_TYPE.WEEKSETTING])
            PlayerPrefsSystem.Singleton.SetString(KeyOfLeft(type), m_records[(int)type]?.Format() ?? "", false);
        PlayerPrefsSystem.Singleton.SetString(kLeftTimeKey, Mark(User.userID, ServerSaveTime), false);
    }

    // Whoever has played elsewhere meanwhile goes on with what he has there.
    private void TakeBack(UserData user)
    {
        if (Load(kLeftTimeKey) != Mark(user.userId, user.lastSaveTime)) return;
        TryParse(Weeks, Load(KeyOfLeft(GAME_RECORD_TYPE.WEEKSETTING)));
        bool isWhole = Load(KeyOfLeft(GAME_RECORD_TYPE.USERSETTING)) is { Length: > 0 } left && TryParse(User, left);
        if (!isWhole) User.SetUserData(user);
        User.lastLoginTime = user.lastLoginTime;
        PlayerPrefsSystem.Singleton.DeletePref(kLeftTimeKey);
    }

    private static string Mark(long user, int time) => $"{user} {time}";
}
