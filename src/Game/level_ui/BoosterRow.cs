namespace ClientCore;

/// <summary>The three boosters that the player may take into a level.</summary>
public sealed class BoosterRow : Component, IRecordListener
{
    private const int PressSound = 67, LockedSound = 77;

    [Layout] public BoosterBubble[] m_ItemAnim = [];

    private StartBoosters _boosters = new();

    // The booster that costs nothing this time, or -1.
    private int _present = -1;

    /// <summary>Shows them anew, none of them chosen; the one at the place of the present costs nothing.</summary>
    public void Fill(StartBoosters boosters, int present = -1)
    {
        _boosters = boosters;
        boosters.Clear();
        _present = present;
        for (int slot = 0; slot < m_ItemAnim.Length; slot++) Show(slot);
    }

    /// <summary>The places of those that are chosen.</summary>
    public int[] Chosen => [.. Enumerable.Range(0, m_ItemAnim.Length).Where(_boosters.IsChosen)];

    /// <summary>Chooses what can be paid; a present is there to be taken.</summary>
    public void Choose(int[] slots)
    {
        foreach (int slot in slots)
            if (slot != _present && _boosters.Choose(slot)) m_ItemAnim[slot].Choose();
    }

    /// <summary>Boosters were bought meanwhile: what is chosen stays chosen, as long as it can be paid.</summary>
    public void OnRecordChange()
    {
        _boosters.DropUnaffordable();
        for (int slot = 0; slot < m_ItemAnim.Length; slot++)
            if (!_boosters.IsChosen(slot)) Show(slot);
    }

    /// <summary>Chooses a booster, or puts it back.</summary>
    public void onItemClick(int slot)
    {
        // Whoever has hurried the map still taps for that.
        if (Hurry.StillTaps || !Pointer.TakeTap()) return;
        if (_boosters.IsChosen(slot))
        {
            _boosters.Drop(slot);
            Show(slot);
        }
        else if (_boosters.Choose(slot, slot == _present))
        {
            m_ItemAnim[slot].Choose();
            TutorialMain.EndStep(LessonSteps.TakeBooster);
        }
        else if (StartBoosters.IsUnlocked(slot)) PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_ENOUGH_GOLD);
    }

    public void onItemPress(int slot)
    {
        AudioMain.Singleton.eventInit(StartBoosters.IsUnlocked(slot) ? PressSound : LockedSound);
        m_ItemAnim[slot].Shake();
    }

    private void Show(int slot) => m_ItemAnim[slot].Show(slot, slot == _present);
}
