using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>After an update three friends cheer over presents. Each version gives them once.</summary>
public sealed class UIWelComeNewVersion : WWindow
{
    private const int Place = 10, NewPlayer = 2;
    private const float Step = 0.12f;

    /// <summary>
    /// Where the presents stand: the first two when there are two, the next three for three, the last four for four.
    /// </summary>
    [Layout] public Node[] awardParents = [];
    [Layout] public Node item = null!;

    private static UserSetting User => GameRecord.User;
    private static int Award => GameConfig.Singleton.NewVersionAwardID;
    private static string Client => Version.GetAppVersion();

    // A game without a content server is always the newest.
    private static string Server =>
        Scene.Singleton.strServerVersion is { Length: > 0 } server ? server
            : GameConfig.Singleton.CDNServerBaseURL == "" ? Client
            : "";

    public static void Open() => UIManager.Singleton.Open<UIWelComeNewVersion>(UIWindowType.UI_NEW_VERSION_AWARD);
    public static void Sample() => Open();

    [ModuleInitializer]
    internal static void Add() =>
        VisitNotices.Add(Place, () => CanShowPanel() && TableDB.Singleton.AwardTable.ContainsRow(Award), Open);

    /// <summary>
    /// Whether this version still has to be celebrated. Whoever has just begun, or knows no other, is not told that anything is
    /// new: for him it counts as celebrated from this question on.
    /// </summary>
    public static bool CanShowPanel()
    {
        if (User.AwardedVersion.Contains(Client)) return false;
        if (User.level > NewPlayer && User.AwardedVersion.Count > 0)
            return Server != RBundleManager.Closed && !User.AwardedVersion.Contains(Server) && !Version.IsBehind(Client, Server);
        // The server may already know a newer one, which still has its presents for him.
        User.AwardedVersion.Add(Client);
        GameRecord.Singleton.SaveUser(true);
        return false;
    }

    public void OnRewardBtnClicked()
    {
        if (Hiding) return;
        if (CanShowPanel())
        {
            User.AwardedVersion.AddRange(((string[])[Server, Client]).Where(version => version != "").Distinct()
                .Except(User.AwardedVersion).ToArray());
            GameRecord.Singleton.SaveUser(true);
            List<AwardData> given = ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.NEW_VERSION, Award);
            onHideFinished.Add(() => GetAwardUtil.showGiven(GIVE_AWARD_ORIGIN_TYPE.NEW_VERSION, given, null));
        }
        ToBack();
    }

    protected override void Fill()
    {
        foreach (Node old in awardParents.SelectMany(parent => parent.Children).ToArray()) old.Destroy();
        (int Item, int Count)[] award = [.. AwardUtils.GetAwardItemForShow(Award).Select(gift => (gift.Key, gift.Value))];
        int first = award.Length switch { 2 => 0, 3 => 2, 4 => 5, _ => -1 };
        if (first < 0)
        {
            ToolsFunctions.LogError("UIWelComeNewVersion itemCount error!!!");
            return;
        }
        List<Node> gifts = [];
        foreach ((int gift, int count) in award)
        {
            Node shown = RPrefab.Instantiate(item, awardParents[first + gifts.Count])!;
            shown.Get<AwardItem>()!.SetContent(gift, count);
            gifts.Add(shown);
        }
        PopIn.Show(gifts, Step, 0.3f);
        for (int i = 0; i < gifts.Count; i++)
            Tween.Delay(gifts[i], 0.3f + i * Step, () => AudioMain.Singleton.eventInit(Sounds.Thing));
    }
}
