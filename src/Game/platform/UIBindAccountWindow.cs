/*
 * Registers a notice for the map that may ask a guest to bind an account, and shows the window
 * with the presents. CanBind holds the conditions common to the notice and the button;
 * CanShowPanel adds the limits on how often to ask. The offers made and the time of the last one
 * live in the user record. When a record changes and the account is bound, the open window plays
 * the lock's sound and movement.
 */
using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>Offers a guest an account that keeps the grove, with three presents for it.</summary>
public sealed class UIBindAccountWindow : WWindow, IRecordListener
{
    private const int Place = 50, MostOffers = 2, Pause = 2 * (int)SystemTime.SECONDS_PER_DAY, LockSound = 45;

    [Layout] public Node[] awardItem = [];

    /// <summary>The grove under its glass.</summary>
    [Layout] public Node safe = null!;

    private static UserSetting User => GameRecord.User;
    private static int Now => SystemTime.Singleton.ServerTimeSecond;

    public static void Open() => UIManager.Singleton.Open<UIBindAccountWindow>(UIWindowType.UI_BIND_ACCOUNT_WINDOW);
    public static void Sample() => Open();

    /// <summary>Whether this player may be asked on the map: twice at most, with two days between.</summary>
    public static bool CanShowPanel() =>
        CanBind() && User.bindWindowShowCount < MostOffers && User.rechargeCount >= 1 && HubDots.DaysPlayed >= 1
            && Passes(Now - User.lastShowBindAccountTime >= Pause, "time!!!");

    /// <summary>
    /// Runs when the module is loaded, so nothing has to call it. An offer counts once it is made,
    /// whatever the answer: the count goes from 0 to 1, then to 2, where the test against
    /// MostOffers fails for good.
    /// </summary>
    [ModuleInitializer]
    internal static void Add() => VisitNotices.Add(Place, CanShowPanel, () =>
    {
        (User.lastShowBindAccountTime, User.bindWindowShowCount) = (Now, User.bindWindowShowCount + 1);
        GameRecord.Singleton.SaveUser(true);
        WMessageBox.Ask(MESSAGEBOX_TYPE.E_SHOW_BINDING, Open);
    });

    public void OnBindAccountClicked()
    {
        // Checked again at the tap, since the account may have been bound after the window opened.
        if (CanBind()) PlayerAccount.AskToBind();
    }

    /// <summary>The account is there: the lock snaps shut.</summary>
    public void OnRecordChange()
    {
        // Records can change again during the movement; a second start would take the raised
        // height as its base.
        if (!PlayerAccount.IsBound || Tween.IsMoving(safe)) return;
        AudioMain.Singleton.eventInit(LockSound);
        Tween.MoveLocalY(safe, safe.LocalPosition.Y + 16, 0.12f, Ease.OutQuad).Loop(1, thereAndBack: true);
    }

    /// <summary>
    /// The tests stop at the first that fails, so the log names one obstacle, not all of them.
    /// </summary>
    private static bool CanBind() =>
        Passes(!PlayerAccount.IsBound, "isLoggin !!")
            && Passes(GameRecord.Account.strAccount == "", "GameRecord.Account.strAccount !!")
            && Passes(User.rewardBindAccountAward == 0, "GameRecord.User.rewardBindAccountAward !!")
            && Passes(TableDB.Singleton.ChannelTable.ContainsRow(GameConfig.Singleton.ChannelID),
                "GameConfig.Singleton.ChannelID !!")
            && Passes(SDK.Singleton.hasLogin, "getSupportedPayType !!");

    // The log tells what was in the way.
    private static bool Passes(bool condition, string complaint)
    {
        if (!condition) ToolsFunctions.Log(complaint);
        return condition;
    }

    protected override void Fill()
    {
        (int Item, int Count)[] award =
            [.. AwardUtils.GetAwardItemForShow(GameConfig.Singleton.BindAccountAwardID).Select(item => (item.Key, item.Value))];
        // The layout fixes the number of places: with three places and two awards the third is
        // hidden, and awards beyond the last place are not shown.
        for (int i = 0; i < awardItem.Length; i++)
        {
            awardItem[i].Active = i < award.Length;
            if (i < award.Length) awardItem[i].Get<AwardItem>()!.SetContent(award[i].Item, award[i].Count);
        }
    }
}
