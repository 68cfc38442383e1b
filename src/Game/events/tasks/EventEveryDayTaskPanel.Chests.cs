using System.Collections;

namespace ClientCore;

// A ring of light runs from chest to chest and stops at the one that was drawn, which bursts open.
public sealed partial class EventEveryDayTaskPanel
{
    private const int StepSound = 346, ChosenSound = 347, Steps = 14;
    private const float FirstStep = 0.1f, Slower = 0.015f;

    // The layers of the chest that opens.
    private const int Shaking = 0, Rays = 1, Sparkles = 2, Burst = 3;

    /// <summary>The chests, and where effects stand on them.</summary>
    [Layout] public Picture[] imgitems = [];
    [Layout] public Node[] goEffectParents = [];

    /// <summary>The light, while it runs and when it has chosen.</summary>
    [Layout] public Node goEffectRandomParent = null!, goEffectRandom = null!, goEffectStop = null!;

    /// <summary>The chest that opens: its picture, the shining one over it, and all layers.</summary>
    [Layout] public Node goOpenChestParent = null!;
    [Layout] public Picture[] imgOpenChest = [];
    [Layout] public Node[] goOpenChests = [];

    private Routine? _opening;

    private bool IsOpening => _opening is { Done: false };

    private void open()
    {
        if (IsOpening) return;
        int[] shut = [.. Enumerable.Range(0, EveryDayTasks.Chests).Where(i => !GameRecord.User.everyDayTaskChest.Contains(i))];
        int diamonds = GameRecord.User.diamond;
        if (EveryDayTasks.OpenChest() is not var (chest, given)) return;
        Fair?.BeginShow(diamonds);
        _opening = Hurry.Through(Node, StartRoutine(show(chest, shut, given)));
    }

    private IEnumerator show(int chest, int[] shut, List<AwardData> given)
    {
        goEffectRandom.Active = true;
        yield return choose(chest, shut);

        (goEffectRandom.Active, goEffectStop.Active) = (false, true);
        AudioMain.Singleton.eventInit(ChosenSound);
        yield return Wait.Seconds(0.6f);

        (goEffectStop.Active, imgitems[chest].Node.Active, goOpenChestParent.Active) = (false, false, true);
        goOpenChestParent.Position = goEffectParents[chest].Position;
        imgOpenChest[0].Frame = pictureOf(chest);
        imgOpenChest[1].Frame = pictureOf(chest, isReady: true);
        AudioMain.Singleton.eventInit(Sounds.ChestOpens);
        showOnly(Shaking, Rays);
        yield return Wait.Seconds(0.3f);

        showOnly(Rays, Sparkles, Burst);
        showChests();
        yield return Wait.Seconds(0.3f);
        GetAwardUtil.showGiven(GIVE_AWARD_ORIGIN_TYPE.EVERY_DAY_TASK, given, Fair, imgitems[chest].Node, () => Fair?.EndShow());
        yield return Wait.Seconds(1);
        goOpenChestParent.Active = false;
        showTask();
    }

    // It passes only chests that are shut, slower and slower; the last one it finds at once.
    private IEnumerator choose(int chest, int[] shut)
    {
        int steps = shut.Length > 1 ? Steps - Steps % shut.Length + Array.IndexOf(shut, chest) : 0;
        for (int step = 0; step <= steps; step++)
        {
            goEffectRandomParent.Position = goEffectParents[shut.Length > 1 ? shut[step % shut.Length] : chest].Position;
            AudioMain.Singleton.eventInit(StepSound);
            yield return Wait.Seconds(FirstStep + Slower * step);
        }
    }

    private void showOnly(params ReadOnlySpan<int> layers)
    {
        for (int i = 0; i < goOpenChests.Length; i++) goOpenChests[i].Active = layers.Contains(i);
    }

    private void showChests()
    {
        for (int i = 0; i < imgitems.Length; i++)
        {
            imgitems[i].Node.Active = true;
            imgitems[i].Frame = pictureOf(i, isEmpty: GameRecord.User.everyDayTaskChest.Contains(i));
        }
    }

    private void stopOpening()
    {
        _opening?.Stop();
        goEffectRandom.Active = goEffectStop.Active = goOpenChestParent.Active = false;
    }

    private static PictureFrame? pictureOf(int chest, bool isReady = false, bool isEmpty = false) =>
        ChestPicture.Of($"item_bx_0{chest + 1}", isReady, isEmpty);
}
