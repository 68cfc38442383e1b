/*
 * Checks three small rules on the game's own state: one missing star keeps a land's red dot away,
 * an event tab stops being new once it was looked at, and a bought offer brings two battle
 * tickets.
 */
namespace GameTests;

public class PlainRuleTests : MapStage
{
    [Fact]
    public void Two_stars_are_not_enough()
    {
        for (int level = 1; level <= 15; level++) GameRecord.Levels.updateLevelData(level, level == 7 ? 2 : 3, 1000, 1, 0);
        User.level = 16;
        Assert.Equal(0, RedDots.Count("lands"));
    }

    [Fact]
    public void A_tab_is_new_until_it_was_looked_at()
    {
        EventTab tab = EventTabs.All.First(tab => tab.Type == E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK);
        Assert.True(tab.IsNew);
        tab.Look();
        Assert.False(tab.IsNew);
    }

    [Fact]
    public void Two_tickets_are_two()
    {
        User.diamond = 100;
        int had = User.battleTicket;
        Shop.OfferHearts(null!, true);
        Steps(30);
        WMessageBox.Singleton!.OnCancel();
        Steps(5);
        // The offer costs 20 of the 100 diamonds, and closing the message box takes nothing back.
        Assert.Equal((had + 2, 80), (User.battleTicket, User.diamond));
    }
}
