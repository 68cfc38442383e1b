namespace ClientCore;

// Two packs share one place on the map, and each day draws which of them may come, and when. Where a setting gives each a place
// of its own, only the hours are drawn.
public sealed partial class GiftManager
{
    private static bool IsOneSlot => GameConfig.Singleton.IsGiftNewOrOldLimitTime;

    private static bool DrawLimited(GiftPack pack)
    {
        GiftPack[] packs = IsOneSlot ? [GiftPack.Of(GIFT_TYPE.LIMIT_TIME), GiftPack.Of(GIFT_TYPE.DIAMOND_LIMIT_TIME)] : [pack];
        if (!packs.All(CanRenew)) return false;

        // However often it is asked, a day gives one answer.
        var draw = new Random(Time.CurrentDataInt ^ (int)User.userID);
        int slot = draw.Next(Math.Max(1, GiftTime.Groups));
        int kind = (int)(IsOneSlot ? packs[draw.Next(packs.Length)].Kind : Goods_Type.GIFT_ITEM_TIME_LIMIT);
        bool changed = (slot, kind) != (User.giftLimitTimeNumber, User.giftLimitTimeID);
        foreach (GiftPack other in packs) changed |= other.Withdraw();
        (User.giftLimitTimeNumber, User.giftLimitTimeID) = (slot, kind);
        return changed && Save();
    }

    private static bool IsDrawn(GiftPack pack) =>
        HasPlace(pack) && pack.Goods is { } goods && GiftTime.CanBegin(goods, User.giftLimitTimeNumber, TimeOfDay);

    private static bool HasPlace(GiftPack pack) =>
        !IsOneSlot || pack.Type is not (GIFT_TYPE.LIMIT_TIME or GIFT_TYPE.DIAMOND_LIMIT_TIME)
            || User.giftLimitTimeID == (int)pack.Kind;
}
