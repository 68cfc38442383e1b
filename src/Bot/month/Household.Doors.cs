namespace Bot;

// Somebody comes in, and what he finds is compared with what he left.
public sealed partial class Household
{
    private void Enter()
    {
        BeginGame begin = UIManager.Singleton.GetWindow<BeginGame>(UIWindowType.UI_BEGIN_GAME)!;
        bool logsIn = begin.beginButton.Active && (!begin.guestButton.Active || Flip()), isEntered = false;
        _who = logsIn ? Owner : Guest;
        _isSilent = Flip(4);
        _deeds.Add($"{(logsIn ? "log in" : "play")}{(_isSilent ? " in silence" : "")}");
        begin.enter = () =>
        {
            Compare();
            isEntered = true;
            Scene.Singleton.EnterMap();
        };
        if (logsIn) begin.OnLoginClicked();
        else begin.OnBeginClicked();
        UntilOrKill(() => isEntered || IsAsked);
        if (!isEntered) Choose();
        Grove.Until(() =>
        {
            if (!isEntered) Confirm();
            return isEntered;
        });
        if (_deeds[^1] == Anew && Flip())
        {
            // Before the neighbours have heard of it: they may offer the old grove once more.
            _isUnheard = true;
            _left.Remove(Guest);
            for (int frames = _chance.Next(1, 4); frames > 0; frames--) Grove.Step();
            throw new KilledException();
        }
        Grove.Until(() => UIManager.Singleton.GetWindowActive(UIWindowType.UI_BIG_MAP) && !Scene.IsLoading());
        // Whoever has not answered by now is not waited for any more.
        Grove.Wait(_isSilent ? 6 : 1);
        _isSilent = false;
        Receive();
    }

    private static bool IsAsked => UIManager.Singleton.GetWindowActive(UIWindowType.UI_SETTING_ASYNC);

    // Two groves, one player.
    private void Choose()
    {
        var question = UIManager.Singleton.GetWindow<SettingAsync>(UIWindowType.UI_SETTING_ASYNC)!;
        if (Flip())
        {
            _deeds.Add(Old);
            question.onUseCloudData();
            return;
        }
        _deeds.Add(Anew);
        // What was played here in silence goes on.
        if (GameRecord.LastSaveTime.GetLastSaveTime() == 0) _left.Remove(_who);
        question.onUseLocalData();
    }

    // The wooden button: the green one keeps what is there.
    private static void Confirm()
    {
        if (WMessageBox.Singleton!.activeInHierarchy) WMessageBox.Singleton.OnCancel();
    }

    // Whoever is new finds what everybody begins with.
    private void Compare()
    {
        SortedDictionary<string, string> found = Owned();
        if (_who == Guest && _isUnheard)
        {
            // The map had begun to greet him when he was killed. What he gave up comes back only when he takes it.
            bool isOld = _deeds[^1] == Old;
            if (!isOld && !_left.ContainsKey(Guest) && !GameRecord.Levels.isEmpty()) _faults.Add("the old grove is back");
            if (isOld || !_left.ContainsKey(Guest)) _left[Guest] = found;
            _isUnheard = !isOld;
        }
        if (!_left.TryGetValue(_who, out var left))
        {
            left = _left.TryAdd("nobody", found) ? found : _left["nobody"];
            foreach (string dated in (string[])["firstLoginTime", "week"]) left[dated] = found[dated];
        }
        foreach ((string thing, string value) in found)
            if (value != left[thing]) _faults.Add($"{_who}: {thing} was {left[thing]} and is {value}");
        _paid = GameRecord.User.rechargeCount;
    }

    // What was paid and got lost on its way has come by now, to whoever has paid it.
    private void Receive()
    {
        _paid += _owed.GetValueOrDefault(_who) * Price;
        _owed.Remove(_who);
        if (GameRecord.User.rechargeCount != _paid)
            _faults.Add($"{_who} has paid {_paid}, and got things for {GameRecord.User.rechargeCount}");
    }
}
