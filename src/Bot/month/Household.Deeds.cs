namespace Bot;

// What they do while they are there, and how one of them goes.
public sealed partial class Household
{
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
                ItemManager.Singleton.addItem((int)Item_Type.HAMMER, 1, "");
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
        WaitForAnswer();
        // He may have begun without the neighbours, who still keep an older grove of his.
        bool takesOld = IsAsked && GameRecord.User.userID == 0 && ChooseAtLast();
        if (!IsAsked) BecomeOwner();
        else if (!ChooseAccount(takesOld)) return;
        Grove.Wait(6);
        Receive();
    }

    private static void WaitForAnswer()
    {
        Grove.Until(() => IsAsked || PlayerAccount.IsBound && !Scene.IsLoading());
        Grove.Wait(1);
    }

    // True when he takes the old grove.
    private bool ChooseAtLast()
    {
        Choose();
        bool takesOld = _deeds[^1] == Old;
        Grove.Until(() =>
        {
            Confirm();
            return !IsAsked;
        });
        (_paid, _isUnheard) = (GameRecord.User.rechargeCount, false);
        WaitForAnswer();
        return takesOld;
    }

    private void BecomeOwner()
    {
        // One that waited for the account, forgotten by the neighbours, waits for the next guest.
        _left.Remove(Guest);
        if (_left.Remove(Owner, out var left)) _left[Guest] = left;
        (_owed[Guest], _owed[Owner]) = (_owed.GetValueOrDefault(Owner), _owed.GetValueOrDefault(Guest));
        _who = Owner;
    }

    // The account has a grove already. False when he leaves it alone.
    private bool ChooseAccount(bool takesOld)
    {
        var question = UIManager.Singleton.GetWindow<SettingAsync>(UIWindowType.UI_SETTING_ASYNC)!;
        _left[Guest] = Owned();
        if (Flip())
        {
            _deeds.Add("leave the account alone");
            question.onUseLocalData();
            Grove.Wait(takesOld ? 6 : 1);
            // With the old grove he has come to the map anew, where it arrives.
            if (takesOld) Receive();
            return false;
        }
        _deeds.Add("take the account's grove");
        question.onUseCloudData();
        Grove.Until(() => PlayerAccount.IsBound);
        _who = Owner;
        Compare();
        return true;
    }

    private bool Leave()
    {
        if (_who == Guest) return false;
        _deeds.Add("log out");
        SettingMain.Open(null);
        Grove.Wait(1);
        UIManager.Singleton.GetWindow<SettingMain>(UIWindowType.UI_SETTING_MAIN)!.LogoutSwitch();
        Grove.Wait(1);
        UIManager.Singleton.GetWindow<SettingLogout>(UIWindowType.UI_LOGOUT)!.OnOk();
        UntilOrKill(() =>
        {
            // The map lives on until the server has answered.
            bool isOut = UIManager.Singleton.GetWindowActive(UIWindowType.UI_BEGIN_GAME);
            if (!isOut) Remember();
            return isOut;
        });
        return true;
    }
}
