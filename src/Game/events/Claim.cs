using System.Collections;

namespace ClientCore;

/// <summary>
/// Awards that can be taken once: the mark and the award reach the record in one step, then the player sees what he got.
/// </summary>
public static class Claim
{
    /// <summary>False, and nothing is marked, when the award is missing or gives nothing.</summary>
    /// <param name="markTaken">Notes in the record that the award has been taken.</param>
    /// <param name="icon">Where the award flies from.</param>
    /// <param name="then">Follows when the player has seen it.</param>
    /// <param name="wait">Seconds until it is shown, in which nothing can be touched.</param>
    public static bool Take(GIVE_AWARD_ORIGIN_TYPE type, int awardID, Action markTaken, WPanelInterface? window,
        Node? icon = null, Action? then = null, float wait = 0)
    {
        List<AwardData> given = ItemManager.Singleton.GiveAward(type, awardID);
        if (given.Count == 0)
        {
            ToolsFunctions.LogError($"{type} gives nothing, awardTableID is[{awardID}]");
            return false;
        }
        markTaken();
        GameRecord.Singleton.SaveUser(true);
        if (wait == 0) show();
        else if (WindowRoot.current is { } root) Pointer.Lock(root.StartRoutine(showLater()));
        return true;

        void show() => ToolsFunctions.Guard(() => GetAwardUtil.showGiven(type, given, window, icon, then));

        IEnumerator showLater()
        {
            yield return Wait.Seconds(wait);
            show();
        }
    }
}
