/*
 * Plays the demonstration in one of two ways. When the row names no effect, act puts up its board
 * and runs the board's clip in a circle: each finished action changes the props, plays its effects
 * and triggers the next. Otherwise creep or hop repeats an effect on the window's own pieces, with
 * no end of its own: Fill stops the old routine before it starts another.
 */
using System.Collections;

namespace ClientCore;

// The demonstrations: a layout that plays its actions in turn, or an effect between two fruits.
public sealed partial class TutorialHintBoard
{
    private const string Nothing = "-1", Chocolate = "blackchoc", Fruit = "red";
    private const float EffectTime = 0.8f, CellSize = 69;

    /// <summary>
    /// Null until act has put up a board, and when that fails; the helpers then do nothing.
    /// </summary>
    private Node? _board;

    private void act()
    {
        _board = RPrefab.Instantiate(_tutorialTable.m_HintBoardPath, _tutorialTable.m_HintBoard, hintBoardAnimationPosition);
        string[] actions = _tutorialTable.m_HintBoardAction.Split('|', StringSplitOptions.RemoveEmptyEntries);
        if (_board?.Get<Clip>() is not { } clip || actions.Length == 0) return;
        // Empty entries stay, so that effects keep their index: with "a||b" the second action
        // plays nothing and the third plays b.
        string[] effects = _tutorialTable.m_HintBoardEffect.Split('|');
        int action = 0;
        begin();
        clip.Trigger(actions[0]);
        // The index still means the finished action until it is raised; with three actions it runs
        // 0, 1, 2, 0.
        clip.Completed += name =>
        {
            onCue(name);
            playEffects(effects.ElementAtOrDefault(action) ?? "");
            action = (action + 1) % actions.Length;
            clip.Trigger(actions[action]);
        };
    }

    private void begin()
    {
        spread(1..5, false);
        show("meiqiu", false);
        show("zi", false);
        throwGrapes();
    }

    // What appears or goes at the end of an action.
    private void onCue(string action)
    {
        switch (action)
        {
            case "tishiban_guojiang1": spread(1..3, true); break;
            case "tishiban_guojiang5": spread(3..5, true); break;
            case "tishiban_guojiang8": spread(1..5, false); break;
            case "tishiban_meijing2": show("meijing", false); break;
            case "tishiban_meijing3": show("meiqiu", true); break;
            case "tishiban_meijing4":
                show("meiqiu", false);
                show("meijing", true);
                break;
            case "tishiban_songguo1":
                show("putao", false);
                show("zi", true);
                break;
            case "tishiban_songguo4": show("zi", false); break;
            case "tishiban_songguo5": throwGrapes(); break;
        }
    }

    /// <summary>
    /// The end of a range is left out: 1..5 switches indices 1 to 4, so the array needs at least
    /// five entries or the slice throws.
    /// </summary>
    private void spread(Range cells, bool on)
    {
        foreach (Node jam in guojiang[cells]) jam.Active = on;
    }

    /// <summary>
    /// A board without this prop is left alone, so begin can name the props of different boards.
    /// </summary>
    private void show(string prop, bool on)
    {
        if (_board?.Find(prop) is { } node) node.Active = on;
    }

    // Into the bush.
    private void throwGrapes()
    {
        if (_board?.Find("putao") is not { } grapes || _board.Find("position1") is not { } from
            || _board.Find("position2") is not { } to) return;
        // The last throw left them at the other end.
        grapes.LocalPosition = from.LocalPosition;
        grapes.Active = true;
        Tween.MoveLocal(grapes, to.LocalPosition, 0.34f);
    }

    // One name for each numbered place on the board.
    private void playEffects(string names)
    {
        // Empty names are dropped and would shift the places, so a place without effect needs
        // "-1": "-1=x" plays x at the child named "2".
        string[] parts = names.Split('=', StringSplitOptions.RemoveEmptyEntries);
        for (int place = 0; place < parts.Length; place++)
            if (parts[place] != Nothing && _board?.Find($"{place + 1}") is { } anchor) play(parts[place], anchor);
    }

    private static Node? play(string effect, Node anchor)
    {
        Node? node = RPrefab.Instantiate(RPrefab.kPreFabEffectPath, effect, anchor);
        if (node != null) Tween.Delay(node, EffectTime, node.Destroy);
        return node;
    }

    // Chocolate creeps from the first fruit over the second.
    private IEnumerator creep()
    {
        // This piece stays chocolate; only the other one changes in the loop.
        piece1.Frame = RTexture.LoadSprite(RPrefab.kPreFabObjectPath, Chocolate);
        while (true)
        {
            // One round takes 2 seconds: the second fruit turns at 0.25 and is itself again at
            // 1.5.
            play(_tutorialTable.m_HintBoardNormalAnimation, piece0.Node);
            yield return Wait.Seconds(0.25f);
            piece2.Frame = RTexture.LoadSprite(RPrefab.kPreFabObjectPath, Chocolate);
            yield return Wait.Seconds(1.25f);
            piece2.Frame = RTexture.LoadSprite(RPrefab.kPreFabObjectPath, Fruit);
            yield return Wait.Seconds(0.5f);
        }
    }

    // A frog hops from the first fruit to the second.
    private IEnumerator hop()
    {
        while (true)
        {
            Node? frog = play(_tutorialTable.m_HintBoardNormalAnimation, piece1.Node);
            // In other steps the effect plays where it stands. Either way it is destroyed after
            // 0.8 seconds, well before the next round.
            if (frog != null && Step == TUTORIAL_ORDER_TYPE.LEVEL_61) Tween.MoveLocalX(frog, CellSize, 0.19f);
            yield return Wait.Seconds(2);
        }
    }
}
