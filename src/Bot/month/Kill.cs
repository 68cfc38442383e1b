namespace Bot;

/// <summary>Ends the game without a word, soon after the player has won or paid something: nothing of it may be lost.</summary>
/// <param name="after">So many frames pass first,</param>
/// <param name="later">and so many after the next change.</param>
public sealed class Kill(int after, int later)
{
    private string _record = "", _before = "";
    private bool _hasChanged;
    private int _wealth, _after = after, _later = later;

    private static UserSetting User => GameRecord.User;

    private static int Wealth =>
        HashCode.Combine(User.silver, User.diamond, User.level, GameRecord.Items.itemMap.Values.Sum(),
            GameRecord.Pets.petDict.Count);

    private static string Record => string.Join('\n', ((ISettingInterface[])
        [GameRecord.User, GameRecord.Items, GameRecord.Levels, GameRecord.Tasks, GameRecord.Pets, GameRecord.Weeks]).Select(
            part => part.Format()));

    /// <summary>Once a frame.</summary>
    public void Look()
    {
        if (World.SceneName == Global.LOGIN_SCENE_NAME) return;
        if (_after-- > 0) _wealth = Wealth;
        else if (!_hasChanged) _hasChanged = Wealth != _wealth;
        else if (_later-- <= 0)
        {
            (_before, _record) = (_record, Record);
            if (_before != "") throw new KilledException();
        }
    }

    /// <summary>The game has begun again: what it knows is what was there at the end. What is wrong, or none.</summary>
    public string? Compare()
    {
        // What changes late in a frame is stored in the next one.
        if (Record is var found && (found == _record || found == _before)) return null;
        int place = found.Zip(_record).TakeWhile(pair => pair.First == pair.Second).Count(), from = Math.Max(0, place - 60);
        return $"{Clock.UtcNow:d MMMM HH:mm:ss} a kill has changed the record\n  from {Part(_record)}\n  to   {Part(found)}";

        string Part(string record) => record[from..Math.Min(record.Length, place + 60)];
    }
}

public sealed class KilledException : Exception;
