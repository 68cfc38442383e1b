using static ClientCore.TUTORIAL_ORDER_TYPE;

namespace ClientCore;

// The first duel: whose honey is whose, and a rival who moves when he is told to.
public sealed partial class TutorialElement
{
    private const string Light = "E_huanraohuojian";

    /// <summary>
    /// Round the rival's corner, and round the tool that the friend has brought: the upper left corner and the size.
    /// </summary>
    private static readonly (Vector3 Corner, Vector3 Size) Syrup = (new(34, 184, 0), new(276, 276, 1)),
        Tool = (new(-305, -452, 0), new(112, 108, 1));

    private static readonly Point RivalFrom = new(2, 6), RivalTo = new(3, 6);

    private readonly List<Node> _honey = [];

    private static AiBattle Duel => GridManager.Instance().ai_battle;

    // While the lion explains the board, the board is bright.
    private bool IsTour => Step is >= LEVEL_29999 and <= LEVEL_29999_4;

    /// <summary>The rival's move is chosen before he can think of one himself.</summary>
    internal static void PrepareRival(TUTORIAL_ORDER_TYPE step)
    {
        if (step == LEVEL_29999_7) Duel.setAiNextMovePoint(RivalFrom, RivalTo);
    }

    /// <summary>The player watches now.</summary>
    internal static void ReleaseRival(TUTORIAL_ORDER_TYPE step)
    {
        if (step == LEVEL_29999_7) Duel.manualAiMove();
    }

    private void showDuel()
    {
        switch (Step)
        {
            case LEVEL_29999_1: pulse(AI_BATTLE_TURN.PLAYER); break;
            case LEVEL_29999_2: pulse(AI_BATTLE_TURN.AI); break;
            case LEVEL_29999_3: shine(Syrup); break;
            case LEVEL_29999_15: shine(Tool); break;
        }
    }

    private void shine((Vector3 Corner, Vector3 Size) place)
    {
        effect.LocalPosition = place.Corner;
        if (RPrefab.Instantiate(RPrefab.kPreFabEffectPath, Light, effect) is { } light) light.Scale = place.Size;
    }

    private void pulse(AI_BATTLE_TURN side)
    {
        MoveHelper.endHint();
        foreach (Grid grid in GridManager.Instance().Columns())
        {
            if (grid.haveStream() != (int)side || grid.bottomPiece?.m_piece is not { } node) continue;
            Common.scaleGameObjectMoveHelper(node, new(1.2f, 1.2f, 1), 0.8f, 0, int.MaxValue);
            _honey.Add(node);
        }
    }

    private void endDuel()
    {
        foreach (Node old in effect.Children.ToArray()) old.Destroy();
        foreach (Node node in _honey.Where(node => node.Alive))
        {
            Tween.Cancel(node);
            Tween.Scale(node, Vector3.One, 0.1f);
        }
        _honey.Clear();
    }
}
