using System.Net;
using System.Text.Json;

namespace Bot;

/// <summary>
/// Several players on one computer: a guest and the owner of an account win, buy, bind, leave, come back and begin anew at
/// random, with kills and silent neighbours in between. Each has to find what he left, and nothing of the other's.
/// </summary>
public sealed class Household : IDisposable
{
    private const string Guest = "guest", Owner = "account", Killed = "killed", Anew = "begin anew", Old = "take the old grove";
    private const int Deeds = 5, Hammer = 6, Diamonds = 53, Price = 10, Told = 30, Longest = 20;

    private static readonly DateTime s_first = new(2026, 3, 1, 18, 0, 0, DateTimeKind.Utc);

    // What the start itself changes, or the day.
    private static readonly HashSet<string> s_passing =
    [
        "lastLoginTime", "staminaLastTime", "stamina", "friends", "userID", "lastGetFreeTicketTime", "battleticket",
    ];

    private readonly string _folder = Directory.CreateTempSubdirectory("pipgrove-household-").FullName;
    private readonly Random _chance;
    private readonly Grove _grove;
    private readonly List<string> _faults = [], _deeds = [];

    // What each of them owned when he left.
    private readonly Dictionary<string, SortedDictionary<string, string>> _left = [];
    private readonly Dictionary<string, int> _owed = [];
    private string _who = "";
    private int _paid;
    private bool _isSilent, _isUnheard;

    private Household(int seed)
    {
        _chance = new(seed);
        _grove = new(_folder, seed);
        Console.SetError(TextWriter.Null);
        Log.Written += Listen;
    }

    /// <summary>Lives through so many visits and prints what went wrong; false when something did.</summary>
    public static bool Run(int seed, int visits)
    {
        using var household = new Household(seed);
        int visit = 0;
        while (visit < visits && household._faults.Count == 0) household.Visit(s_first.AddHours(visit++));
        household._faults.ForEach(Console.WriteLine);
        if (household._faults.Count > 0) Console.WriteLine($"after {string.Join(", ", household._deeds.TakeLast(Told))}");
        int killed = household._deeds.Count(deed => deed == Killed);
        Console.WriteLine($"{visit} visits with seed {seed}, {killed} of them killed, {household._faults.Count} faults");
        return household._faults.Count == 0;
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        _grove.Dispose();
        Directory.Delete(_folder, true);
    }

    private static SortedDictionary<string, string> Owned()
    {
        using JsonDocument user = JsonDocument.Parse(GameRecord.User.Format());
        SortedDictionary<string, string> owned = new()
        {
            ["items"] = GameRecord.Items.Format(),
            ["levels"] = GameRecord.Levels.Format(),
            ["tasks"] = GameRecord.Tasks.Format(),
            ["pets"] = GameRecord.Pets.Format(),
            ["week"] = GameRecord.Weeks.Format(),
        };
        foreach (JsonProperty field in user.RootElement.EnumerateObject())
            if (!s_passing.Contains(field.Name)) owned[field.Name] = field.Value.GetRawText();
        return owned;
    }

    private bool Flip(int of = 2) => _chance.Next(of) == 0;

    // From the start of the program to its end.
    private void Visit(DateTime now)
    {
        _grove.Open(now);
        TutorialMain.TutorialFlag = false;
        Platform.Cashier = Sell;
        Func<IPEndPoint, Link> neighbours = Link.Answer!;
        Link.Answer = place => _isSilent ? new Silent() : neighbours(place);
        try
        {
            do
            {
                Enter();
                for (int i = _chance.Next(Deeds); i >= 0; i--) Act();
                Grove.Wait(1);
                Remember();
            }
            while (Flip() && Leave());
            if (Flip()) Application.Pause(true);
        }
        catch (KilledException)
        {
            _deeds.Add(Killed);
        }
        catch (StuckException stuck)
        {
            _faults.Add(stuck.Message);
        }
        _grove.Kill();
        _deeds.Add("the end");
        if (!Flip(9)) return;
        _deeds.Add("the neighbours forget everything");
        foreach (string book in Directory.GetFiles(_folder, "neighbours.db*")) File.Delete(book);
    }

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
            // The wooden button: the green one keeps what is there.
            if (!isEntered && WMessageBox.Singleton!.activeInHierarchy) WMessageBox.Singleton.OnCancel();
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

    // Whoever is new finds what everybody begins with.
    private void Compare()
    {
        SortedDictionary<string, string> found = Owned();
        if (_who == Guest && _isUnheard)
        {
            // The map had begun to greet him when he was killed. What he gave up comes back only when he takes it.
            bool isOld = _deeds[^1] == Old;
            if (!isOld && !_left.ContainsKey(Guest) && GameRecord.Levels.HasAny) _faults.Add("the old grove is back");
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

    private void Act()
    {
        UserSetting user = GameRecord.User;
        switch (_chance.Next(7))
        {
            case 0 or 1:
                _deeds.Add($"win {user.level}");
                GameRecord.Levels.updateLevelData(user.level, _chance.Next(1, 4), _chance.Next(9000), 0, 0);
                user.level++;
                user.silver += _chance.Next(500);
                user.stamina -= 5;
                break;
            case 2:
                _deeds.Add("get a hammer");
                ItemManager.Singleton.addItem(Hammer, 1, "");
                GameRecord.Singleton.SaveItem();
                break;
            case 3:
                _deeds.Add("find a friend");
                GameRecord.Pets.obtainPet(_chance.Next(1, 12));
                break;
            case 4:
                _deeds.Add("earn a try");
                GameRecord.Weeks.weekMatchTempTime++;
                break;
            case 5: Pay(); break;
            default: Bind(); break;
        }
    }

    private void Pay()
    {
        _deeds.Add("pay");
        SDK.Singleton.buy(Diamonds);
        Grove.Wait(3);
    }

    private void Sell(SDKPayModel order, Action<PAYMENT_ANSWER> answer)
    {
        bool isLost = Flip();
        if (isLost) _owed[_who] = _owed.GetValueOrDefault(_who) + 1;
        else _paid += Price;
        answer(isLost ? PAYMENT_ANSWER.LOST : PAYMENT_ANSWER.ACCEPTED);
    }

    private void Bind()
    {
        if (_who == Owner) return;
        _deeds.Add("bind");
        PlayerAccount.Bind();
        Grove.Until(() => IsAsked || PlayerAccount.IsBound && !Scene.IsLoading());
        Grove.Wait(1);
        if (IsAsked)
        {
            var question = UIManager.Singleton.GetWindow<SettingAsync>(UIWindowType.UI_SETTING_ASYNC)!;
            _left[Guest] = Owned();
            if (Flip())
            {
                _deeds.Add("leave the account alone");
                question.onUseLocalData();
                Grove.Wait(1);
                return;
            }
            _deeds.Add("take the account's grove");
            question.onUseCloudData();
            Grove.Until(() => PlayerAccount.IsBound);
            _who = Owner;
            Compare();
        }
        else
        {
            // One that waited for the account, forgotten by the neighbours, waits for the next guest.
            _left.Remove(Guest);
            if (_left.Remove(Owner, out var left)) _left[Guest] = left;
            (_owed[Guest], _owed[Owner]) = (_owed.GetValueOrDefault(Owner), _owed.GetValueOrDefault(Guest));
            _who = Owner;
        }
        Grove.Wait(6);
        Receive();
    }

    private bool Leave()
    {
        if (_who == Guest) return false;
        _deeds.Add("log out");
        PlayerAccount.Leave();
        UntilOrKill(() =>
        {
            // The map lives on until the server has answered.
            bool isOut = UIManager.Singleton.GetWindowActive(UIWindowType.UI_BEGIN_GAME);
            if (!isOut) Remember();
            return isOut;
        });
        return true;
    }

    // While one player makes way for another, the game may end at any frame.
    private void UntilOrKill(Func<bool> done)
    {
        int frames = Flip(6) ? _chance.Next(Longest) : -1;
        Grove.Until(() => done() || (frames-- == 0 ? throw new KilledException() : false));
    }

    private void Remember() => _left[_who] = Owned();

    private void Listen(string message, string trace, LogLevel level)
    {
        if (level is not (LogLevel.Log or LogLevel.Warning)) _faults.Add($"{message}\n{trace}");
    }

    /// <summary>Neighbours who hear everything and say nothing.</summary>
    private sealed class Silent : InnerLink
    {
        public override int Send(ReadOnlySpan<byte> bytes) => bytes.Length;
    }
}
