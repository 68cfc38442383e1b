namespace ClientCore;

/// <summary>Builds the cells of a level and their first pieces.</summary>
public sealed partial class GridManager
{
    public void initGrid()
    {
        initCells();
        initPieces(0);
        initCollectTips();
        specialCombian.resetVars();
    }

    /// <summary>The cells alone, with what joins them.</summary>
    public void initCells()
    {
        m_grids = new Grid[level.getColumn(), level.getRow()];
        forEachCell(createGrid);
        initPorts();
        forEachCell((x, y) => m_grids[x, y].initBlankInfo());
        initPortal();
    }

    /// <summary>Row by row from the bottom.</summary>
    private void forEachCell(Action<int, int> action, int fromColumn = 0)
    {
        for (int y = 0; y < level.getRow(); y++)
            for (int x = fromColumn; x < level.getColumn(); x++)
                action(x, y);
    }

    public void createGrid(int x, int y) => m_grids[x, y] = new(x, y, level.isValid(x, y));

    public void initPorts()
    {
        foreach (var port in level.getPortType())
        {
            var grid = m_grids[(int)port.position.X, (int)port.position.Y];
            grid.isPort = true;
            grid.portType = port.Copy();
            grid.initTap();
        }
    }

    public void initPortal()
    {
        int group = -1;
        PortalType? last = null;
        foreach (var portal in level.getPortal())
        {
            var entrance = m_grids[(int)portal.portal_in.X, (int)portal.portal_in.Y];
            var exit = m_grids[(int)portal.portal_out.X, (int)portal.portal_out.Y];
            entrance.createPortal(portal);
            exit.isPortalOut = true;
            exit.portalType = portal;
            if (portal.isHidden) continue;
            // Those side by side at both ends are one group, from whichever side they were made.
            if (last is null || Vector2.Abs(portal.portal_in - last.portal_in) != Vector2.UnitX
                || portal.portal_in - last.portal_in != portal.portal_out - last.portal_out) group++;
            last = portal;
            Vector3 into = Common.getPortalPosition(portal.portal_in, true);
            Vector3 outOf = Common.getPortalPosition(portal.portal_out, false);
            // The frame of the board would hide the entrance.
            entrance.portalEffect = EffectManager.playPortalEffect(into with { Z = outOf.Z }, true, group);
            exit.portalEffect = EffectManager.playPortalEffect(outOf, false, group);
        }
    }

    /// <summary>The first pieces, from a column on. Those of any colour come after all others, so that theirs fits.</summary>
    public void initPieces(int fromColumn)
    {
        forEachCell((x, y) =>
        {
            createMiddlePiece(x, y, false);
            createBottomPiece(x, y);
        }, fromColumn);
        forEachCell((x, y) => createMiddlePiece(x, y, true), fromColumn);
        forEachCell(createTopPiece, fromColumn);
    }

    public void initCollectTips()
    {
        if (level.getType() != "collect") return;
        foreach (var grid in Columns())
            if (grid.enabled) grid.initCollectTip();
    }

    public void createMiddlePiece(int x, int y, bool isRandom)
    {
        if (!level.isValid(x, y)) return;
        string name = level.getPieceForLayer(EditorModelLevel.Middle, x, y);
        if (name == "random" == isRandom) m_grids[x, y].middlePiece = PieceCreater.createPieceByConfigName(name, x, y);
    }

    public void createBottomPiece(int x, int y)
    {
        if (!level.isValid(x, y)) return;
        string name = level.getPieceForLayer(EditorModelLevel.Bottom, x, y);
        // Jam is drawn in this layer too, but has a slot of its own.
        if (PieceCreater.createPieceByConfigName(name, x, y) is { layer: "bottom" } piece) m_grids[x, y].bottomPiece = piece;
    }

    public void createTopPiece(int x, int y)
    {
        if (!level.isValid(x, y)) return;
        var piece = PieceCreater.createPieceByConfigName(level.getPieceForLayer(EditorModelLevel.Top, x, y), x, y);
        m_grids[x, y].topPiece = piece;
        if (piece is { hidesSpecial: true }) m_grids[x, y].middlePiece?.setEffectActive(false);
    }
}
