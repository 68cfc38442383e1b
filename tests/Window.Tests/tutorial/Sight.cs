using System.Numerics;

namespace GameTests;

/// <summary>What somebody sees who looks at a lesson: does anything lie on what it shows?</summary>
internal static class Sight
{
    /// <summary>Paw, words and "Skip" have soft edges, and a paw points with its tip at the edge of the frame.</summary>
    private const float Solid = 0.6f;

    /// <summary>What lies on what; nothing when all can be seen.</summary>
    public static string Covered(TutorialElement lesson)
    {
        List<(string Name, Node Node)> frames = [("the frame", lesson.mask1), ("the frame", lesson.mask2)];
        List<(string Name, Node Node)> things =
            [("the words", lesson.bubble.Node), ("Skip", lesson.skip), ("the paw", lesson.hand.Node.GetAll<Picture>()[^1].Node)];
        List<string> found = [];
        // Where the frame holds several things the paw lies on one of them.
        if (lesson.tutorialTable.m_HandPosition.Length > 0) things.RemoveAt(2);
        else if (lesson.hand.Node.ActiveInHierarchy && !Starts(lesson)) found.Add("the edge of the screen and the paw");
        for (int i = 0; i < things.Count; i++)
            foreach ((string name, Node node) in frames.Concat(things.Skip(i + 1)))
                if (node.ActiveInHierarchy && things[i].Node.ActiveInHierarchy && Box(node).Meets(Box(things[i].Node)))
                    found.Add($"{things[i].Name} and {name}");
        if (lesson.mask1.ActiveInHierarchy)
            found.AddRange(World.TopNodes.SelectMany(static node => node.GetAll<GameMainTop>())
                .SelectMany(static map => map.Node.GetAll<Label>())
                .Where(name => name.Node.ActiveInHierarchy && name.Text.Any(char.IsLetter) && Cuts(lesson.mask1, name))
                .Select(name => $"the edge of the frame and '{name.Text}'"));
        if (World.SceneName == Global.GAME_SCENE_NAME && GridManager.Instance().comboManager.isComboTween && lesson.hint.Active)
            found.Add("the words and a praise");
        return string.Join(", ", found);
    }

    // The whole paw can be seen where it begins.
    private static bool Starts(TutorialElement lesson)
    {
        Bounds paw = Box(lesson.hand.Node.GetAll<Picture>()[^1].Node), screen = Box(lesson.Node, 1);
        Vector3 here = lesson.hand.Node.Position, start = lesson.Node.ToWorld(new(lesson.hand.StartPosition, 0));
        Vector2 way = new(start.X - here.X, start.Y - here.Y);
        return screen.Holds(new Bounds(paw.Min + way, paw.Max + way));
    }

    // What is in the frame can be read.
    private static bool Cuts(Node frame, Label name)
    {
        Bounds hole = Box(frame, 1), text = Box(name.Node, 1);
        return hole.Meets(text) && !(hole.Holds(text.Min) && hole.Holds(text.Max));
    }

    private static Bounds Box(Node node, float solid = Solid)
    {
        Rect rect = node.AddRect();
        Vector2 middle = (rect.Min + rect.Max) / 2, half = (node.Get<Label>()?.TextSize ?? rect.Extent) / 2 * solid;
        Vector3 one = node.ToWorld(new(middle - half, 0)), other = node.ToWorld(new(middle + half, 0));
        return new(new(MathF.Min(one.X, other.X), MathF.Min(one.Y, other.Y)),
            new(MathF.Max(one.X, other.X), MathF.Max(one.Y, other.Y)));
    }
}
