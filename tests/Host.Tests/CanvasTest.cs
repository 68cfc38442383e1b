/*
 * Sets up a canvas as large as the camera's area, with helpers that build boxes and lists on it
 * and tap them through the pointer.
 */
using System.Numerics;
using Host;

namespace HostTests;

/// <summary>Widgets on a canvas, under a finger.</summary>
public abstract class CanvasTest : StageTest
{
    protected readonly Node _canvas;

    protected CanvasTest()
    {
        _canvas = new Node("Canvas") { Scale = new Vector3(0.01f) };
        _canvas.AddRect().Size = Camera.Area;
        _canvas.Add<Canvas>();
    }

    protected Node Box(string name, Vector2 size, Vector2 offset = default, Node? parent = null)
    {
        // Without a parent the box hangs directly on the canvas.
        var node = new Node(name, parent ?? _canvas);
        node.AddRect().Size = size;
        node.Rect!.Offset = offset;
        return node;
    }

    /// <summary>A list: content of some height that hangs from the upper edge of its view.</summary>
    protected (ScrollView List, Rect Content) List(Vector2 size, float height)
    {
        Node view = Box("view", size);
        Rect content = Box("content", size with { Y = height }, parent: view).Rect!;
        // Pivot and anchors share the middle of the upper edge, so taller content grows downwards
        // only.
        content.Pivot = content.AnchorMin = content.AnchorMax = new(0.5f, 1);
        content.Node.Add<Picture>();
        return (view.Add<ScrollView>(), content);
    }

    protected static Vector2 Middle(Node node) => Camera.Main!.ToScreen(node.Position);

    protected static void Tap(Node node)
    {
        Pointer.Down(Middle(node));
        Pointer.Up(Middle(node));
        // Press and release come without a step between them; this one lets the widgets react.
        Steps(1);
    }
}
