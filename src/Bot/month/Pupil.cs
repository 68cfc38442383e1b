using System.Numerics;

namespace Bot;

/// <summary>Does what a lesson shows.</summary>
public static class Pupil
{
    private static readonly (int X, int Y)[] Ways = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    private static TutorialElement? Lesson => UIManager.Singleton.GetWindow<TutorialElement>(UIWindowType.UI_TUTORIAL);

    /// <summary>The step that waits for the player; 0 none. While he watches what he has done, nothing can be skipped.</summary>
    public static int Step => Lesson is { skip.ActiveInHierarchy: true } lesson ? lesson.tutorialTable.m_TutorialID : 0;

    public static void Follow()
    {
        TutorialElement lesson = Lesson!;
        TableTutorial row = lesson.tutorialTable;
        if (row is { m_TargetPiecePosition: [var x, var y, _, _], m_TargetPieceVector: [var way, _] })
            Finger.Drag(Common.getPiecePosition(x, y), Common.getPiecePosition(x + Ways[way].X, y + Ways[way].Y));
        else if (IsDrag(lesson))
            Finger.Drag(lesson.Node.ToWorld(new(lesson.hand.StartPosition, 0)),
                lesson.Node.ToWorld(new(lesson.hand.EndPosition, 0)));
        else if (lesson.button.Node.ActiveInHierarchy) Finger.Tap(lesson.button.Node);
        else if (Shown(lesson) is { } thing) Finger.Tap(thing);
        else if (lesson.mask1.ActiveInHierarchy) Finger.Tap(lesson.mask1);
        else Finger.Tap(lesson.hint);
    }

    // What can be touched nearest to the middle of the hole, or to the paw where it says more.
    private static Node? Shown(TutorialElement lesson)
    {
        Vector3 place = lesson.hand.Node.ActiveInHierarchy && lesson.tutorialTable.m_HandPosition.Length > 0
            ? lesson.Node.ToWorld(new(lesson.hand.StartPosition, 0))
            : lesson.mask1.Position;
        return Finger.Reach().Select(found => found.Node).Where(node => !node.IsBelow(lesson.Node))
            .OrderBy(node => Vector3.Distance(node.Position, place)).FirstOrDefault();
    }

    /// <summary>What a tap would reach.</summary>
    public static string Obstacle
    {
        get
        {
            string path = "";
            for (Node? node = Pointer.Hit(Camera.Active[^1].ToScreen(Lesson!.mask1.Position)); node != null; node = node.Parent)
                path = $"/{node.Name}{path}";
            return path;
        }
    }

    // The paw goes a long way.
    private static bool IsDrag(TutorialElement lesson) =>
        lesson.hand.Node.ActiveInHierarchy && Vector2.Distance(lesson.hand.StartPosition, lesson.hand.EndPosition) > 150;
}
