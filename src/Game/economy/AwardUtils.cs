/*
 * Reads the award and group tables and builds new AwardData from them. A roll goes through
 * GiveAward, where ChooseGroups picks group ids by their rates and AddGroup draws the amounts of
 * each pick. GetProbablyItem walks the same groups without chance, and MergeAward adds up finished
 * awards.
 */
namespace ClientCore;

/// <summary>Turns the ids of awards into what they give: by a roll, or as a preview.</summary>
public static partial class AwardUtils
{
    /// <summary>
    /// A rate from here up brings its group without a draw.
    /// </summary>
    private const double Guaranteed = 1;

    /// <summary>Rolls an award, or nothing when its row does not allow it. The player gets nothing yet.</summary>
    public static AwardData? GiveAward(int awardTableID)
    {
        if (TableDB.Singleton.AwardTable.Find(awardTableID) is not { } row)
        {
            return Fail($"GiveAward awardTableID Is not contains awardTableID is[{awardTableID}]");
        }
        if (row.m_ItemGroupCount < 1)
        {
            return Fail($"GiveAward ItemGroupCount is less than zero , awardTableID is [{awardTableID}]");
        }
        // Missing groups or rates give null without a log line, unlike the other refusals.
        if (row.m_ItemGroupID is not { Length: > 0 } groups || row.m_ItemGroupRate is not { } rates) return null;
        if (groups.Length != rates.Length)
        {
            return Fail(
                $"GiveAward ItemGroupCount length is not ItemGroupRate length , awardTableID is [{awardTableID}]");
        }

        AwardData award = new();
        foreach (int group in ChooseGroups(groups, rates, row.m_ItemGroupCount)) AddGroup(award, group);
        return award;
    }

    /// <summary>All that an award may give: the largest counts, and one item in place of its random part.</summary>
    public static AwardData GetProbablyItem(int awardTableID)
    {
        AwardData preview = new();
        // An unknown award gives an empty preview and not null, so the result can be passed
        // straight on.
        if (TableDB.Singleton.AwardTable.Find(awardTableID) is not { m_ItemGroupID: { } groups } row) return preview;
        for (int i = 0; i < groups.Length; i++)
        {
            if (FindGroup(groups[i]) is not { } group) continue;
            // With rates 1 and 0.3 the first group shows its own item, the second the row's show
            // item with count 0. A missing rate list makes the comparison false, so its groups
            // count as guaranteed; a list that is too short reads as 0 and counts as random.
            if (row.m_ItemGroupRate?.ElementAtOrDefault(i) < Guaranteed) preview.AddItem(row.m_AwardItemIDForShow, 0);
            else if (group.m_ItemCount is [.., int count]) preview.AddItem(group.m_ItemID, count);
            // Amounts are summed over the groups whatever their rate. Last takes the final entry
            // of a list, which is the largest only when the table lists its counts in rising
            // order.
            preview.diamond += Last(group.m_DiamondCount);
            preview.silver += Last(group.m_SilverCount);
            preview.stamina += Last(group.m_StaminaCount);
            preview.ticket += Last(group.m_TicketCount);
            preview.battleticket += Last(group.m_BattleTicketCount);
            if (group.m_PetID >= 0) preview.AddPet(group.m_PetID);
        }
        return preview;
    }

    /// <summary>The sum of several awards.</summary>
    public static AwardData MergeAward(params IEnumerable<AwardData> awards)
    {
        AwardData sum = new();
        foreach (AwardData award in awards)
        {
            foreach ((int id, int count) in award.itemData) sum.AddItem(id, count);
            sum.diamond += award.diamond;
            sum.silver += award.silver;
            sum.stamina += award.stamina;
            sum.ticket += award.ticket;
            sum.battleticket += award.battleticket;
            award.petidList.ForEach(sum.AddPet);
        }
        return sum;
    }

    // Guaranteed groups always come; what the draws miss is filled with the last of them.
    private static List<int> ChooseGroups(int[] groups, float[] rates, int count)
    {
        List<int> chosen = [.. groups.Where((_, i) => rates[i] >= Guaranteed)];
        // Guaranteed groups get 0 instead of being removed, so that chances keep the same indexes
        // as groups.
        float[] chances = [.. rates.Select(rate => rate >= Guaranteed ? 0 : rate)];
        int? last = chosen.Count > 0 ? chosen[^1] : null;
        // With rates 1 and 0.5 and a count of 3, one group is certain and two draws follow; a draw
        // that misses is made up with the certain group. Three certain groups with a count of 2
        // all stay, without a draw. With none certain there is no filler, and the list may come
        // out short or empty.
        for (int draws = count - chosen.Count; draws > 0; draws--)
        {
            if (GetRandomSource(groups, chances) is >= 0 and int group) chosen.Add(group);
        }
        while (last is { } filler && chosen.Count < count) chosen.Add(filler);
        return chosen;
    }

    private static void AddGroup(AwardData award, int id)
    {
        if (FindGroup(id) is not { } group)
        {
            ToolsFunctions.LogError($"GiveAward AwardItemGroup id is not contains AwardItemGroup ID is[{id}]");
            return;
        }
        int items = Draw(group.m_ItemRandomModel, group.m_ItemCount, group.m_ItemRate);
        if (items > 0) award.AddItem(group.m_ItemID, items);
        award.diamond += Draw(group.m_DiamondRandomModel, group.m_DiamondCount, group.m_DiamonRate);
        award.silver += Draw(group.m_SilverRandomModel, group.m_SilverCount, group.m_SilverRate);
        award.stamina += Draw(group.m_StaminaRandomModel, group.m_StaminaCount, group.m_StaminaRate);
        award.ticket += Draw(group.m_TicketRandomModel, group.m_TicketCount, group.m_TicketRate);
        award.battleticket +=
            Draw(group.m_BattleTicketRandomModel, group.m_BattleTicketCount, group.m_BattleTicketRate);
        if (group.m_PetID >= 0) award.AddPet(group.m_PetID);
    }

    /// <summary>
    /// A negative draw becomes 0, so that a group cannot lower what earlier ones have added.
    /// </summary>
    private static int Draw(int model, int[]? counts, float[]? rates) =>
        Math.Max(GetRandomCount(model, counts, rates), 0);

    private static int Last(int[]? counts) => counts is [.., int last] ? last : 0;

    private static TableAwardItemGroup? FindGroup(int id) => TableDB.Singleton.AwardItemGroup.Find(id);

    private static AwardData? Fail(string message)
    {
        ToolsFunctions.LogError(message);
        return null;
    }
}
