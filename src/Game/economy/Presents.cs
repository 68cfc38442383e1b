namespace ClientCore;

/// <summary>What somebody sends to the player: given at once, then shown in one window.</summary>
public static class Presents
{
    /// <summary>Items and amounts by their item ids; what the item table does not know is left out.</summary>
    public static AwardData Of(IEnumerable<(int Item, int Count)> things)
    {
        AwardData award = new();
        foreach ((int item, int count) in things)
        {
            if (count < 1 || !TableDB.Singleton.ItemTable.ContainsRow(item)) continue;
            switch ((Item_Type)item)
            {
                case Item_Type.DIAMOND_COIN: award.diamond += count; break;
                case Item_Type.SILVER_COIN: award.silver += count; break;
                case Item_Type.STAMINA: award.stamina += count; break;
                case Item_Type.TICKETS: award.ticket += count; break;
                case Item_Type.BATTLE_TICKET: award.battleticket += count; break;
                default: award.AddItem(item, count); break;
            }
        }
        return award;
    }

    /// <summary>
    /// Neither in a level nor on the way to the next place. Who has no hearts for another try may open his letters there.
    /// </summary>
    public static bool CanShow => !Scene.IsLoading()
        && (Scene.Singleton.SceneType != SCENE_TYPE.GAME || UIManager.Singleton.GetWindowActive(UIWindowType.UI_FRIEND_MAIN));

    /// <summary>Gives awards and shows them.</summary>
    public static void Give(GIVE_AWARD_ORIGIN_TYPE type, params IEnumerable<AwardData> awards) =>
        Give(type, static show => show(), awards);

    /// <param name="when">Takes what shows the awards; they are given at once.</param>
    public static void Give(GIVE_AWARD_ORIGIN_TYPE type, Action<Action> when, params IEnumerable<AwardData> awards)
    {
        AwardData sum = AwardUtils.MergeAward(awards);
        ItemManager.Singleton.GiveAward(sum, true, true, type.ToString().ToLowerInvariant());
        when(() =>
        {
            if (sum.IsValid() && CanShow) GetAwardUtil.showGetAwardByAwardDataList([sum], null);
        });
    }
}
