namespace ClientCore;

/// <summary>A level as its file holds it: one JSON object whose keys are the names of these fields.</summary>
/// <remarks>Cells count from the lower left corner; the piece of cell (x, y) stands at <c>row[y].col[x]</c>.</remarks>
public sealed class EditorModelLevel
{
    /// <summary>The columns and the rows of every board.</summary>
    public const int Size = 9;

    /// <summary>The layers of pieces.</summary>
    public const int Top = 0, Middle = 1, Bottom = 2;

    public int column, row;
    /// <summary>One character a cell at index y * column + x; "1" is a playable cell.</summary>
    public string grid = "";
    public List<EditorModelPort> portType = [];
    public List<EditorModelPortal> portal = [];
    /// <summary>The scores of the three stars; a fourth number belongs to the editor.</summary>
    public List<int> star = [];
    public int step;
    public List<EditorModelPieceItem> target_common = [];
    public int weight;
    /// <summary>What falls into the board, and how often.</summary>
    public List<EditorModelPieceItem> piece_setting = [];
    /// <summary>The first pieces: top, middle and bottom layer.</summary>
    public List<EditorModelPieceLayer> piece = [];
    public List<EditorModelHidden> hidden = [];
    public List<EditorModelConveyorItem> conveyor = [];
    public EditorModelBossItem? target_boss;
    public List<EditorModelCollectItem> target_collect = [];
    public string leveltype = "common";
    public List<EditorModelExtendPiece> extend_piece = [];
    public int weekly_next, weekly_type;
    public List<EditorWeeklyParams> weekly_params = [];
    public List<EditorWeeklyParams> aibattle_params = [];
}

/// <summary>A cell where pieces enter: type 1 at random, 2 from a queue first, 3 from a tap with its own list.</summary>
public sealed class EditorModelPort
{
    /// <summary>Row first: [y, x].</summary>
    public List<int> postion = [];
    public int type;
    public List<EditorModelPieceItem> pieces = [];
}

/// <summary>What falls into the first cell comes out of the second.</summary>
public sealed class EditorModelPortal
{
    public int in_x, in_y, out_x, out_y;
    public bool isHidden;
}

/// <summary>A piece id with a number: a goal, a weight or a share.</summary>
public sealed class EditorModelPieceItem
{
    public int count, piece, pet_id;

    public EditorModelPieceItem() { }

    public EditorModelPieceItem(int _id, int _piece, int _count) => (pet_id, piece, count) = (_id, _piece, _count);
}

public sealed class EditorModelPieceLayer
{
    public List<EditorModelPieceRow> row = [];
}

public sealed class EditorModelPieceRow
{
    public List<int> col = [];
}

/// <summary>Buried items: count 1 takes the first place of the list, a higher one draws as many places.</summary>
public sealed class EditorModelHidden
{
    public int type, count;
    public List<EditorModelHiddenItem> list = [];
}

/// <summary>Two opposite corners of a rectangle of cells, both included.</summary>
public sealed class EditorModelHiddenItem
{
    public EditorModelPoint from = new(), to = new();
}

public sealed class EditorModelPoint
{
    public int x, y;

    public EditorModelPoint() { }

    public EditorModelPoint(int x, int y) => (this.x, this.y) = (x, y);
}

/// <summary>The cells of one belt, in the order of its movement.</summary>
public sealed class EditorModelConveyorItem
{
    public List<EditorModelPoint> list = [];
}

public sealed class EditorModelBossItem
{
    public string boss = "";
    public List<EditorModelPieceItem> target = [];
    public int hp;
}

/// <summary>When the next collect piece enters; -1 is no condition. Mode 1 needs one of them, mode 2 all.</summary>
public sealed class EditorModelCollectItem
{
    public int needPrevious, needScore, needStep, isRandom, combineMode, type;
}

/// <summary>A further section of a board; only the editor reads it.</summary>
public sealed class EditorModelExtendPiece
{
    public List<EditorModelPieceLayer> piece = [];
    public EditorModelPoint position = new();
    public string grid = "";
    public int index;
}

/// <summary>Three whole numbers as texts; the special modes say what they mean.</summary>
public sealed class EditorWeeklyParams
{
    public string param1 = "", param2 = "", param3 = "";
}
