namespace ClientCore;

/// <summary>A wish before the level begins: the animal that has it, what it wants, and how many.</summary>
public sealed class WishCard : Component
{
    private const int Side = 3;

    /// <summary>The animal's feet.</summary>
    [Layout] public Node animal = null!;
    [Layout] public Picture piece = null!;
    [Layout] public Label count = null!;

    /// <summary>Shows the wishes of a level side by side; with more than three they stand closer.</summary>
    public static void Show(Node row, Level level)
    {
        List<EditorModelPieceItem> wishes = level.m_TargetType == TARGET_TYPE.COMMON ? level.targets : [];
        foreach (Node old in row.Children.ToArray()) old.Destroy();
        float scale = Math.Min(1, (float)Side / wishes.Count), step = row.Rect!.Size.X / Math.Max(Side, wishes.Count);
        for (int i = 0; i < wishes.Count; i++)
        {
            if (RPrefab.Instantiate("Prefabs/UI/Game", "Wish", row) is not { } card) return;
            card.LocalPosition = new((i - (wishes.Count - 1) / 2f) * step, 0, 0);
            card.Scale = new(scale, scale, 1);
            card.Get<WishCard>()!.Show(wishes[i], level.getLook(wishes[i].piece));
        }
    }

    private void Show(EditorModelPieceItem wish, int look)
    {
        CommonRoleControl.Make(wish.piece, animal).updateRoleAnim("stand");
        piece.Frame = PieceCreater.checkPieceNeedChange(look);
        count.Text = wish.count.ToString();
    }
}
