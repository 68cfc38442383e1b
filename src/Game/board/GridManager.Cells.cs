namespace ClientCore;

/// <summary>Builds the cells of a level and their first pieces.</summary>
public sealed partial class GridManager
{
    private const int TopLayer = 0, MiddleLayer = 1, BottomLayer = 2;

    public void initGrid()
    {
        m_grids = new Grid[level.getColumn(), level.getRow()];
        forEachCell(createGrid);
        initPorts();
        forEachCell((x, y) => m_grids[x, y].initBlankInfo());
        initPortal();
        initPieces();
        initRandomPieces();
        initTopPieces();
        initCollectTips();
        specialCombian.resetVars();
    }

    /// <summary>Row by row from the bottom.</summary>
    private void forEachCell(Action<int, int> action)
    {
        for (int y = 0; y < level.getRow(); y++)
            for (int x = 0; x < level.getColumn(); x++)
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
        foreach (var portal in level.getPortal())
        {
            var entrance = m_grids[(int)portal.portal_in.X, (int)portal.portal_in.Y];
            var exit = m_grids[(int)portal.portal_out.X, (int)portal.portal_out.Y];
            entrance.createPortal(portal);
            exit.isPortalOut = true;
            exit.portalType = portal;
            if (portal.isHidden) continue;
            entrance.portalEffect = EffectManager.playPortalEffect(Common.getPortalPosition(portal.portal_in, true), true);
            exit.portalEffect = EffectManager.playPortalEffect(Common.getPortalPosition(portal.portal_out, false), false);
        }
    }

    public void initPieces() => forEachCell((x, y) =>
    {
        createMiddlePiece(x, y, false);
        createBottomPiece(x, y);
    });

    /// <summary>Pieces of any colour come last, so that theirs fits to all others.</summary>
    public void initRandomPieces() => forEachCell((x, y) => createMiddlePiece(x, y, true));

    public void initTopPieces() => forEachCell(createTopPiece);

    public void initCollectTips()
    {
        if (level.getType() != "collect") return;
        foreach (var grid in Columns())
            if (grid.enabled) grid.initCollectTip();
    }

    public void createMiddlePiece(int x, int y, bool isRandom)
    {
        if (!level.isValid(x, y)) return;
        string name = level.getPieceForLayer(MiddleLayer, x, y);
        if (name == "random" == isRandom) m_grids[x, y].middlePiece = PieceCreater.createPieceByConfigName(name, x, y);
    }

    public void createBottomPiece(int x, int y)
    {
        // Jam is drawn in this layer too, but has a slot of its own.
        if (level.isValid(x, y) && PieceCreater.createPieceByConfigName(level.getPieceForLayer(BottomLayer, x, y), x, y) is { layer: "bottom" } piece)
            m_grids[x, y].bottomPiece = piece;
    }

    public void createTopPiece(int x, int y)
    {
        if (!level.isValid(x, y)) return;
        var piece = PieceCreater.createPieceByConfigName(level.getPieceForLayer(TopLayer, x, y), x, y);
        m_grids[x, y].topPiece = piece;
        if (piece is { hidesSpecial: true }) m_grids[x, y].middlePiece?.setEffectActive(false);
    }
}
