using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>A part of the level editor: a panel on its screen and a piece of the level.</summary>
public abstract class EditorModuleBase(EditorMain main)
{
    /// <summary>The size of most buttons.</summary>
    protected static readonly Vector2 ButtonSize = new(60, 30);

    protected static readonly Vector2 Middle = new(0.5f), TopMiddle = new(0.5f, 1);

    protected readonly EditorMain main = main;

    /// <summary>Copies what the module holds into the level.</summary>
    public virtual void updateToJson() { }

    /// <summary>Shows what the level says.</summary>
    public virtual void refreshFromJson() { }

    /// <summary>What has been begun and is no part of the level yet, in words; empty for nothing.</summary>
    public virtual string begun => "";

    /// <summary>Whether a cell can take a mark of this module; if not, the line below the editor says why.</summary>
    protected bool isFree(EditorGrid grid, bool isTaken)
    {
        if (isTaken) main.hints.warn("That cell has one already");
        else if (!grid.enable) main.hints.warn(EditorGridManager.NoGround);
        return !isTaken && grid.enable;
    }

    /// <summary>A title on the editor's canvas.</summary>
    protected UIText addTitle(string text, string hint, float x, float y, Vector2 anchor, float width = 120)
    {
        var title = new UIText(text, 16, new(width, 30), new(x, y, 1), anchor, anchor, main.canvasParent);
        title.setHint(hint);
        title.getTransform().Get<Label>()!.Touch = true;
        return title;
    }

    protected UIButton addButton(string text, string hint, float x, float y, Vector2 anchor, Action click, Node? parent = null,
        Vector2? size = null)
    {
        var button = new UIButton(text, size ?? ButtonSize, new(x, y, 1), anchor, anchor, parent ?? main.canvasParent);
        button.setHint(hint);
        button.addOnClickListener(click);
        return button;
    }

    protected static UIInputField addInput(string title, string hint, Vector2 titleSize, Vector2 size, float x, float y,
        Vector2 anchor, Node parent)
    {
        var input = new UIInputField(title, titleSize, size, new(x, y, 0), anchor, anchor, parent);
        input.setHint(hint);
        return input;
    }

    /// <summary>
    /// A colour of their own for marks that belong together; never one that is too dark to tell, and for the same cell always
    /// the same.
    /// </summary>
    protected static Color colorAt(int x, int y)
    {
        Random chance = new(y * EditorModelLevel.Size + x);
        while (true)
        {
            int red = chance.Next(1, 255), green = chance.Next(1, 128), blue = chance.Next(1, 255);
            if (Math.Max(red, blue) > 180) return new(red / 255f, green / 255f, blue / 255f);
        }
    }
}
