using System.Runtime.CompilerServices;

namespace ClientCore;

// What the map offers by itself.
public sealed partial class GiftManager
{
    private const int Place = 30;

    private static readonly GIFT_TYPE[] KindsOnMap =
        [GIFT_TYPE.REBACK, GIFT_TYPE.FEEDBACK, GIFT_TYPE.LIMIT_TIME, GIFT_TYPE.DIAMOND_LIMIT_TIME, GIFT_TYPE.STAMINA,
            GIFT_TYPE.ITEMS];

    private GiftPack? _today;

    [ModuleInitializer]
    internal static void AddNotice() =>
        VisitNotices.Add(Place, () => (Singleton._today = Singleton.Choose()) is not null, () => Singleton.Show());

    private static IEnumerable<GiftPack> OnMap =>
        KindsOnMap.Select(GiftPack.Of).Where(pack => pack.Goods is not null && UIManager.HasWindow(Gift.GiftPath, pack.Window));

    private static bool IsOpen => GameConfig.Singleton.IsGiftOpen && User.level != GameConfig.Singleton.IsGiftCloseLevel;

    /// <summary>
    /// Begins what a setting offers to everybody: its button then stands on the map, whatever else the visit shows. The present
    /// for who comes back begins here, too: tomorrow he is no stranger, and a visit that has time for it still finds it.
    /// </summary>
    public void OfferToAll()
    {
        if (!IsOpen) return;
        GiftResetAll();
        foreach (GiftPack pack in OnMap.Where(pack => pack.IsAlways() || pack.Type == GIFT_TYPE.REBACK)) GiftCheck(pack.Kind);
    }

    /// <summary>
    /// The pack whose window opens in this visit to the map. A visit begins one new offer at most, and until the player has seen
    /// an offer it throws a die once a day.
    /// </summary>
    public GiftPack? Choose()
    {
        if (!IsOpen) return null;
        GiftResetAll();
        GiftPack[] packs = [.. OnMap];
        // What is due begins with this check.
        foreach (GiftPack pack in packs)
            if (pack.State == GIFT_STATE.NONE && GiftCheck(pack.Kind)) break;
        if (GameConfig.Singleton.IsMarvaneDady)
        {
            // Their buttons stand there from now on.
            foreach (GiftPack pack in packs) pack.Present();
            return null;
        }
        if (Array.Find(packs, IsDueToday) is not { } next) return null;
        // The look counts, whatever the die says.
        User.giftWinOpenLastCheckTime[(int)next.Type] = Time.ServerTime;
        Save();
        return next.Goods!.m_ShowRate >= ToolsFunctions.GetRandom(1, 100) ? next : null;
    }

    // Nobody has seen it, and it has thrown no die today.
    private static bool IsDueToday(GiftPack pack) =>
        pack.State == GIFT_STATE.OFFERED && !pack.IsPresented && !pack.IsAlways() && IsOfUse(pack)
            && Time.GetDaysBetweenCurrent(User.giftWinOpenLastCheckTime[(int)pack.Type]) >= 1;

    private void Show()
    {
        if (_today is null) return;
        _today.Present();
        UIManager.Singleton.Open<WWindow>(_today.Window, hideFrom: false);
    }
}
