namespace ClientCore;

/// <summary>How a fruit leaves the board: it bursts, slides into a special, or makes room for one.</summary>
public partial class NormalPiece
{
    // The burst begins so long before the piece is gone.
    private const float BurstTime = 0.12f;

    /// <summary>What becomes a special waits for it where it is.</summary>
    protected override bool isLeaving => isCrushing && specialType == "";

    /// <summary>Plays the end of the piece, scores it, and empties its cell when that is over.</summary>
    public void onDisappear()
    {
        var grid = getGrid();
        if (m_piece != null)
        {
            float time = name.Contains("fish") ? 0
                : specialType != "" ? 2 * Constants.pieceDisappearTime
                : Constants.pieceDisappearTime;
            if (name is not ("fish" or "bomb") && !isCollectPiece) burst(time - BurstTime);
            time = animate(m_piece, time);
            // A copy of it is on its way to whoever wants it. What becomes a special stays in sight until then.
            if (isCollectPiece && name == "normal" && specialType == "") m_piece.Active = false;
            FrameScheduler.Instance().add(Common.getFrames(time), cleanUp);
        }

        if (specialType == "") addScore();
        else
        {
            EffectManager.playCreateSpecialEffect(Common.getPiecePosition(x, y));
            moveable = false;
        }
        // A wrapped piece reaches the floor with each of its blasts.
        if (name != "wrapped") grid.onPieceCrush("middle");
    }

    private void burst(float delay) => Tween.Delay(GridManager.Instance().getMain(), delay, () =>
    {
        if (!noEffect) EffectManager.playNormalCrushEffect(m_type, Common.getPiecePosition(x, y));
    });

    /// <summary>Starts the movement and says how long it takes.</summary>
    private float animate(Node node, float time)
    {
        if (specialType != "") return time;
        if (movePosition != Nowhere && !name.Contains("fish"))
        {
            Tween.Move(node, new(movePosition, node.Position.Z), time, Ease.OutQuad);
            return time;
        }
        var small = new Vector3(0.5f, 0.5f, 1);
        if (specialCrush == "Striped")
        {
            const float half = 0.07f;
            Tween.Scale(node, new(1.5f, 1.5f, 1), half, Ease.InQuad).Then(() => Tween.Scale(node, small, half, Ease.OutQuad));
            return 2 * half;
        }
        Tween.Scale(node, small, time, Ease.OutQuad);
        Tween.Fade(node, 0, time, Ease.OutQuad);
        return time;
    }

    private void cleanUp()
    {
        if (m_piece is { } node)
        {
            Tween.Cancel(node);
            node.Scale = Vector3.One;
            releaseObject();
        }
        var grid = getGrid();
        if (!isHoldGrid && grid.middlePiece == this) grid.middlePiece = null;
        if (specialType == "") return;
        string shape = specialType;
        specialType = "";
        SpecialPiece.createSpecialPiece(new(x, y), shape, pieceColor!);
    }

    public void addScore()
    {
        int score = specialScore > 0 ? specialScore : crushScore;
        if (score < 1) return;
        var board = GridManager.Instance();
        board.targetManager.addScore(score * Math.Max(1, board.comboManager.getCombo()), pieceColor!, "1", $"{x}", $"{y}");
    }
}
