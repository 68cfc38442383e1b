using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>A cell of the editor's board: what lies on each of its layers, and how that looks.</summary>
public sealed partial class EditorGrid(int x, int y, EditorMain main)
{
    public readonly int x = x, y = y;
    public readonly UIBoardBlock[] blocks = new UIBoardBlock[EditorLayer.Count];
    public readonly int[] pieces = new int[EditorLayer.Count];
    public readonly string[] pieces_str = [.. Enumerable.Repeat("", EditorLayer.Count)];
    private readonly float[] _alphas = [.. Enumerable.Repeat(1f, EditorLayer.Count)];

    /// <summary>The cell belongs to the playing field.</summary>
    public bool enable = true;

    public void addBlockForLayer(int layer, UIBoardBlock block)
    {
        blocks[layer] = block;
        setPieceForLayer(layer, 0, "");
    }

    public UIBoardBlock getBlockForLayer(int layer) => blocks[layer];
    public int getPieceForLayer(int layer) => pieces[layer];
    public bool getFloorEnabled() => enable;

    /// <summary>Puts something on a layer; 0 and an empty name take it away.</summary>
    public void setPieceForLayer(int layer, int id, string piece)
    {
        pieces[layer] = id;
        pieces_str[layer] = piece;
        string[] parts = piece.Split('_');
        bool isDrawn = parts[0] == "random" && !(parts.Length > 1 && Common.isStringASpecial(parts[1]));
        blocks[layer].setSprite(layer == EditorLayer.Floor ? "ground" : isDrawn ? "" : piece);
        blocks[layer].setText(!isDrawn ? "" : parts.Length > 1 ? "组" + parts[1] : "随机");
        setAlphaForLayer(layer, piece, _alphas[layer]);
    }

    /// <summary>How strongly the layer shows; an empty one does not.</summary>
    public void setAlphaForLayer(int layer, string piece, float alpha)
    {
        _alphas[layer] = alpha;
        string name = Common.getPieceNameByID(pieces[layer]) is { Length: > 0 } known ? known : piece;
        bool isShown = layer == EditorLayer.Floor || name != "";
        blocks[layer].setColor(isShown ? blocks[layer].getColor() with { A = alpha } : Color.White with { A = 0 });
        blocks[layer].getTextComponent().Color = Color.Black with { A = isShown ? alpha : 0 };
    }

    /// <summary>Makes a hole in the board, in which nothing lies, or closes it.</summary>
    public void setFloorEnable(bool enable)
    {
        this.enable = enable;
        foreach (var block in blocks) block.setEnable(enable);
        if (enable) return;
        for (int layer = 0; layer < EditorLayer.Count; layer++) setPieceForLayer(layer, 0, "");
    }

    public void updateLevelJson(int layer, int id) => main.module<EditorSectionManager>().piece[layer].row[y].col[x] = id;

    /// <summary>Shows a mark in a colour of its own.</summary>
    public void setMark(int layer, string mark, Color color)
    {
        blocks[layer].setColor(mark == "" ? Color.White : color);
        setPieceForLayer(layer, 0, mark);
    }
}
