namespace ClientCore;

/// <summary>The three boosters that the player may take into a level.</summary>
public sealed class BoosterRow : Component, IRecordListener
{
    private const int PressSound = 67, LockedSound = 77;

    [Layout] public BoosterBubble[] m_ItemAnim = [];

    private StartBoosters boosters = new();

    /// <summary>Shows them anew, none of them chosen.</summary>
    public void Fill(StartBoosters boosters)
    {
        this.boosters = boosters;
        boosters.Clear();
        for (int slot = 0; slot < m_ItemAnim.Length; slot++) m_ItemAnim[slot].Show(slot);
    }

    /// <summary>Boosters were bought meanwhile: what is chosen stays chosen.</summary>
    public void OnRecordChange()
    {
        for (int slot = 0; slot < m_ItemAnim.Length; slot++)
            if (!boosters.IsChosen(slot)) m_ItemAnim[slot].Show(slot);
    }

    /// <summary>Chooses a booster, or puts it back.</summary>
    public void onItemClick(int slot)
    {
        if (boosters.IsChosen(slot))
        {
            boosters.Drop(slot);
            m_ItemAnim[slot].Show(slot);
        }
        else if (boosters.Choose(slot)) m_ItemAnim[slot].Choose();
        else if (StartBoosters.IsUnlocked(slot)) Shop.Tell(TEXTINFO_TYPE.NOT_ENOUGH_GOLD);
    }

    public void onItemPress(int slot)
    {
        AudioMain.Singleton.eventInit(StartBoosters.IsUnlocked(slot) ? PressSound : LockedSound);
        m_ItemAnim[slot].Shake();
    }
}
