/*
 * Shows what the player owns and follows the changes it is told of. Show fills the counters from
 * the record, and OnDateChange passes later changes on by their code. Update drives the clock part
 * each frame, except while a scene loads.
 */
namespace ClientCore;

/// <summary>Lies over the map: hearts, silver and diamonds, and the ways to everything else.</summary>
public sealed partial class GameMainTop : WWindow, IUpdate, DateDirtyInterface
{
    private const float CountTime = 0.3f;
    private const int Shortened = 100000;

    [Layout] public Label m_DiamondCount = null!;
    [Layout] public Label m_GoldCount = null!;

    private static UserSetting User => GameRecord.User;

    public override void Show()
    {
        base.Show();
        // -1 stands for no amount, so nothing counts up here.
        updateStamina(-1, -1);
        update(m_GoldCount, User.silver, -1, -1);
        update(m_DiamondCount, User.diamond, -1, -1);
    }

    public void Update()
    {
        if (!Scene.IsLoading()) TimeUpdate();
    }

    public void OnDateChange(object[] os)
    {
        // A message without a code and two ints is dropped.
        if (os is not [MAIN_UI_UPDATE_TYPE code, int from, int to, ..]) return;
        switch (code)
        {
            case MAIN_UI_UPDATE_TYPE.SILVER: update(m_GoldCount, User.silver, from, to); break;
            case MAIN_UI_UPDATE_TYPE.DIAMOND: update(m_DiamondCount, User.diamond, from, to); break;
            // Has to stand before the plain STAMINA case, which would otherwise take messages with
            // a node too.
            case MAIN_UI_UPDATE_TYPE.STAMINA when os.Length > 3: showGetStaminaAnim(os[3] as Node); break;
            case MAIN_UI_UPDATE_TYPE.STAMINA: updateStamina(from, to); break;
        }
    }

    protected override void Init()
    {
        base.Init();
        Show();
    }

    // Without two amounts the counter shows what the record says.
    private void update(Label counter, int owned, int from, int to)
    {
        // From 500 to 620 the number runs; from 99999 to 100000 it jumps, as both ends must lie
        // below Shortened.
        bool counts = activeInHierarchy && from is >= 0 and < Shortened && to is >= 0 and < Shortened;
        // A running count starts at from; otherwise to is shown, and owned only if to is negative.
        counter.Text = ToolsFunctions.SilverOrDiamondText(counts ? from : to < 0 ? owned : to);
        if (counts) UITweenNumber.Begin(counter, CountTime, to, "");
    }
}
