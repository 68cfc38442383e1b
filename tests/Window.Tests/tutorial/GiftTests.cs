/*
 * Opens the first present twice and checks that closing it brings what its window names, and that
 * the second round adds nothing.
 */
namespace GameTests;

public class GiftTests : MapStage
{
    [Fact]
    public void The_first_present_gives_all_that_its_window_promises_and_once()
    {
        User.stamina = 3;
        for (int times = 0; times < 2; times++)
        {
            TutorialGift.Sample();
            Steps(60);
            var present = Windows.GetWindow<TutorialGift>(UIWindowType.UI_TUTORIAL_GIFT)!;
            (string diamonds, string silver) = (present.diamond.Text, present.silver.Text);
            present.ToBack();
            Steps(120);
            // Compared with the whole balance, not with a gain: a present given twice would show
            // here.
            Assert.Equal((diamonds, silver), ($"x{User.diamond}", $"x{User.silver}"));
            Assert.Equal(TableGameConfig.Row.m_MaxStamina, User.stamina);
            int hours = TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.PLAY_LEVEL_2_1].m_UnlimitedStamina;
            // Ten seconds are allowed for the time since it was given.
            Assert.InRange(User.unlimitedStamina - SystemTime.Singleton.ServerTimeSecond, hours * 3600 - 10, hours * 3600);
        }
    }
}
