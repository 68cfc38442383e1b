/*
 * Checks that building, owning pets and finding the hidden present leave their mark in tasks and
 * record, by calling the window's handlers directly, without the pointer.
 */
namespace GameTests.homeland;

public class HouseTests : GardenTest
{
    [Fact]
    public void Building_counts_as_a_deed()
    {
        _garden.onUpdateClick();
        _garden.m_HomelandUpgrade.onUpgradeClick();
        Assert.Equal((3, 1), (User.homelandLevel, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.UPGRADE_HOME, 0)));
    }

    [Fact]
    public void Three_fill_a_house_for_three()
    {
        Assert.False(_garden.IsFull);
        _garden.addNewAnim(Clover);
        Assert.True(_garden.IsFull);
    }

    /// <summary>
    /// No action is needed: the base constructor obtained three pets, and Clover counts though she
    /// is inside.
    /// </summary>
    [Fact]
    public void Each_pet_counts() =>
        Assert.Equal(3, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.GET_PET_COUNT, 0));

    [Fact]
    public void A_hidden_present_is_found_once_a_day()
    {
        _garden.m_HomeBoxAwardImage.Node.Parent!.Active = true;
        _garden.onHomeBoxAwardClick();
        Assert.False(SystemTime.Singleton.IsDayOver(User.lastFindHomeBoxAwardTime));
    }
}
