using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>The panel in which a list of pieces for entries is made; "确认" gives it to a cell, or to those clicked next.</summary>
public abstract class EditorPortList : EditorModuleBase
{
    private readonly string _tool;
    private readonly int _type, _height;

    protected EditorPortList(EditorMain main, string tool, int type, int height) : base(main)
    {
        (_tool, _type, _height) = (tool, type, height);
        main.module<EditorPieceManager>().registerClickFunction(tool + "_set", () => showSettingPopup(null));
        main.module<EditorGridManager>().registerBlockFunction(tool + "_set", give);
        main.module<EditorGridManager>().registerBlockFunction(tool + "_edit", edit);
    }

    /// <summary>Gives the list that was confirmed last to a cell.</summary>
    protected abstract void apply(EditorGrid grid);

    /// <summary>Takes the list of a cell.</summary>
    protected abstract void take(List<EditorModelPieceItem> pieces);

    /// <summary>Shows the rows of the list.</summary>
    protected abstract void loadLastList(UIScrollView view);

    protected abstract void addElementToScrollView(int id, string name, int count, UIScrollView view);

    /// <summary>Keeps the rows as the list; false, and a word why, when the game could not play it.</summary>
    protected abstract bool confirm();

    private void give(EditorGrid grid)
    {
        if (grid.isEntry() && grid.portType.type != _type) main.hints.warn("Fruit comes in there already: 入口开关 closes it");
        else if (isFree(grid, false)) apply(grid);
    }

    private void edit(EditorGrid grid)
    {
        if (!grid.isEntry() || grid.portType.type != _type)
        {
            main.hints.warn("That cell has no such list");
            return;
        }
        take(grid.portType.pieces);
        showSettingPopup(grid);
    }

    private void showSettingPopup(EditorGrid? grid)
    {
        var popup = new EditorPopup(main, 400, 200);
        var view = new UIScrollView(new(380, 140), new(0, 20, 1), Middle, Middle, popup.node);
        view.setDirection(true, false);
        view.setScrollVertical(false);
        view.setCellSize(new(40, _height));
        string next = grid == null ? "Take the list, then click the cells that get it" : "Give the list to this cell";
        popup.button("确认", next, -80, -80, () =>
        {
            if (!confirm()) return false;
            if (grid != null) give(grid);
            // The next click on the board means an entry again, not the piece that was added last.
            var palette = main.module<EditorPieceManager>();
            main.module<EditorLayerManager>().selectLayer(EditorLayer.Entry);
            palette.selectPiece(palette.pieceBtns[_tool + (grid == null ? "_set" : "_edit")]);
            return true;
        });
        popup.button("取消", "Leave the list as it was", 0, -80);
        popup.button("添加", "Add the chosen piece", 80, -80, () =>
        {
            if (main.module<EditorPieceManager>().takePiece() is { } piece)
                addElementToScrollView(piece.id, piece.name, 1, view);
            view.showLast();
            return false;
        });
        loadLastList(view);
    }

    /// <summary>A column of the list with the picture of a piece.</summary>
    protected UIImage addColumn(string name, UIScrollView view)
    {
        var ground = new UIImage(Color.White with { A = 0 }, new(40, _height), Vector3.Zero, TopMiddle, TopMiddle,
            view.getGrid());
        view.addItem(ground);
        new UIImage(Color.White, new(40), new(0, -20, 0), TopMiddle, TopMiddle, ground.getTransform()).setSprite(name);
        return ground;
    }
}
