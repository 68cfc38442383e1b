/*
 * Tests the bag: how stacks merge, expire, are used up and pass through their text form. The items
 * come from the small table in RecordTest, and Pass moves the clock that decides what has expired.
 * Items with a time limit are kept in groups, so counting or using one can concern the stacks of
 * another.
 */
namespace GameTests;

public class ItemSettingTests : RecordTest
{
    /// <summary>
    /// These match the rows in RecordTest, where item 8 names 7 as its group.
    /// </summary>
    private const int Permanent = 6, Daily = 7, DailyOfTheSameGroup = 8;

    private static ItemSetting Items => GameRecord.Items;

    [Fact]
    public void Permanent_items_share_a_stack()
    {
        Items.addItem(Permanent, 2);
        Items.addItem(Permanent, 3);
        Assert.Equal("{\"key\":{\"id\":6,\"getTime\":-1},\"value\":5}|", Items.Format());
        // Asking for 6 of 5 is refused and takes nothing, or the next line couldn't use all 5.
        Assert.False(Items.useItem(Permanent, 6));
        Assert.True(Items.useItem(Permanent, 5));
        Assert.Equal(0, Items.getItemCount(Permanent));
        Assert.False(Items.addItem(999, 1));
    }

    [Fact]
    public void What_expires_first_is_used_first_and_counts_to_its_last_second()
    {
        Items.addItem(Daily, 1);
        Pass(TimeSpan.FromSeconds(10));
        Items.addItem(DailyOfTheSameGroup, 2);
        Pass(TimeSpan.FromSeconds(10));
        Items.addItem(Daily, 1);
        Items.Parse(Items.Format());
        // The whole group counts under 7: 1 + 2 + 1 = 4. Item 8 itself reports 0.
        Assert.Equal((4, 0), (Items.getItemCount(Daily), Items.getItemCount(DailyOfTheSameGroup)));

        // Takes the stack of second 0 and one item from that of second 10, leaving one 8 and one 7
        // in order of expiry.
        Assert.True(Items.useItem(DailyOfTheSameGroup, 2));
        Assert.Equal([DailyOfTheSameGroup, Daily], Items.m_ItemLimitMap[Daily].Keys.Select(key => key.id));

        // The clock stands at second 86410, exactly one day after the stack of second 10, which
        // still counts. One second later it is gone.
        Pass(TimeSpan.FromSeconds(86390));
        Assert.Equal(2, Items.getItemCount(Daily));
        Pass(TimeSpan.FromSeconds(1));
        Assert.Equal(1, Items.getItemCount(Daily));
        Assert.Single(Items.itemMap);
    }

    [Fact]
    public void Permanent_items_of_the_group_are_used_last()
    {
        Items.SetItemData([new() { itemId = Daily, itemCount = 3 }]);
        Items.addItem(Daily, 2);
        Assert.False(Items.useItem(Daily, 6));
        Assert.Equal(5, Items.getItemCount(Daily));
        // Takes 4 of 3 + 2 across both stacks, so one stack disappears and the other keeps 1.
        Assert.True(Items.useItem(Daily, 4));
        Assert.Equal((1, 1), (Items.getItemCount(Daily), Items.itemMap.Count));
    }

    [Fact]
    public void New_items_are_marked_once_for_the_bag()
    {
        Items.addItem(Permanent, 1);
        Items.addItem(9, 1);
        Items.addItem(9, 1);
        Assert.Equal([Permanent, 9], User.newItemNotShowInBag);
        Assert.Equal([9], User.newDressNotShowInManual);
    }

    [Fact]
    public void A_stack_whose_item_has_left_the_table_survives()
    {
        string text = "{\"key\":{\"id\":555,\"getTime\":2000000000},\"value\":3}|" +
            "{\"key\":{\"id\":6,\"getTime\":-1},\"value\":1}|";
        Items.Parse(text);
        Assert.Equal(text, Items.Format());
    }
}
