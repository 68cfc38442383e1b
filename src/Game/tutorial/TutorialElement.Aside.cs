namespace ClientCore;

// What is only said, or only pointed at, leaves the game free: the next touch ends it, and does what it touches.
public sealed partial class TutorialElement
{
    private const float Small = 0.78f, BelowBoard = 46, Raised = 30, AtTheSide = 40;

    private static readonly Vector2 Middle = new(0.5f);

    private float _age;

    /// <summary>The step asks for nothing.</summary>
    public bool IsAside => TutorialMain.IsAside(tutorialTable);

    private void waitForTouch()
    {
        _age += Clock.Delta;
        // Whoever pulls at once does what the next step asks for.
        bool isOver = Pointer.WentDown && Pointer.On && (_age > Hurry.FirstLook || IsPullingOut);
        // A praise has the stage to itself.
        bool isPraised = isInLevel(tutorialTable) && GridManager.Instance().comboManager.isComboTween;
        if (isOver || isPraised) ToBack();
    }

    // In a level the lion stands small below the board, however far that reaches down.
    private void placeHint()
    {
        // Whoever taps him, or his words, means nothing that lies below.
        foreach (Picture part in (ReadOnlySpan<Picture>)[bubble, .. tiger.GetAll<Picture>()]) part.Touch = IsAside;
        bool isSmall = IsAside && isInLevel(tutorialTable);
        hint.Scale = isSmall ? new(Small, Small, 1) : Vector3.One;
        Rect place = hint.AddRect();
        (place.AnchorMin, place.AnchorMax) = tutorialTable.m_HintAnchors is [var left, var low, var right, var high]
            ? (new(left, low), new(right, high)) : (Middle, Middle);
        place.Pivot = tutorialTable.m_HintPivot is [var across, var up] ? new(across, up) : Middle;
        place.Offset = tutorialTable.m_HintPosition is [var x, var y, ..] ? new(x, y) : default;
        if (!isSmall) return;
        int lowest = GridManager.Instance().Columns().Where(grid => grid.enabled).Min(grid => grid.y);
        float edge = Node.ToLocal(Common.getPiecePosition(0, lowest)).Y - HalfCell;
        tiger.LocalPosition += new Vector3(0, Raised, 0);
        hint.LocalPosition = new(tiger.LocalPosition.X < 0 ? -AtTheSide : AtTheSide, edge - BelowBoard, 0);
    }
}
