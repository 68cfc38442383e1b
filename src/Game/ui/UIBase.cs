namespace ClientCore;

/// <summary>Short ways to the labels and buttons below a node.</summary>
public static class UIBase
{
    /// <summary>The node at a path below another; without a path the node itself.</summary>
    public static Node? findGameObject(Node obj, string? path) => path is null ? obj : obj.Find(path);

    public static void setText(Node obj, string text, string? path = null)
    {
        if (findGameObject(obj, path)?.Get<Label>() is { } label) label.Text = text;
    }

    public static string getText(Node obj, string? path = null) => findGameObject(obj, path)?.Get<Label>()?.Text ?? "";

    /// <summary>Adds what a click on a button does.</summary>
    public static void setBtnFunc(Node obj, Action action, string? path = null)
    {
        if (findGameObject(obj, path)?.Get<Button>() is { } button) button.Clicked += action;
    }

    /// <summary>Says what a finger on a node does, unless something is said already.</summary>
    public static void setOnPressFunc(Node obj, Action action, string? path = null)
    {
        if (findGameObject(obj, path) is { } node && node.Get<PressCall>() is null) node.Add<PressCall>().Pressed = action;
    }
}
