using System.Net;
using System.Numerics;

namespace GameTests;

/// <summary>Does what a lesson shows, by eye: follows the paw, or taps the button.</summary>
internal static class Pupil
{
    /// <summary>The paw shows a tap by a short way.</summary>
    private const float Tapping = 40;

    private static readonly (int X, int Y)[] Ways = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    private static readonly string[] Boards =
        [UIWindowType.UI_TUTORIAL_HINT_BOARD, UIWindowType.UI_TUTORIAL_SPECIAL_HINT_BOARD, UIWindowType.UI_TUTORIAL_GIFT];

    public static TutorialElement? Lesson => UIManager.Singleton.GetWindow<TutorialElement>(UIWindowType.UI_TUTORIAL);

    /// <summary>The step that can be seen now, 0 for none; a board has the number of its step as well.</summary>
    public static int Sees =>
        Lesson is { } lesson && (lesson.hint.Active || lesson.hand.Node.Active) ? lesson.tutorialTable.m_TutorialID
            : Board is null ? 0 : TutorialMain.TutorialID;

    private static WPanel? Board =>
        Boards.Select(name => UIManager.Singleton.GetWindow<WPanel>(name)).FirstOrDefault(board => board is not null);

    /// <summary>Starts the game and goes on as a guest, who soon forgets that the neighbours have not answered yet.</summary>
    public static void Begins()
    {
        NetworkInterface.Neighbours = static () => new TaskCompletionSource<IPEndPoint?>().Task;
        ShippedTest.StartGame();
        Device.IsDebug = false;
        UIManager.Singleton.GetWindow<BeginGame>("BeginGame")!.OnBeginClicked();
    }

    /// <summary>No window lies over what the lion says, except for what the player is given just now.</summary>
    public static bool IsInFront => Lesson is not { } lesson || World.TopNodes.SelectMany(node => node.GetAll<WWindow>())
        .Where(static window => window.activeInHierarchy && window is not GameGetAward)
        .MaxBy(static window => (window.Node.Order ?? DrawOrder.Default(0), window.Node.Index)) == lesson;

    /// <summary>Makes the move that is shown; false while there is none.</summary>
    public static bool Follows()
    {
        if (!Pointer.On || Sees == 0) return false;
        if (Lesson is not { } lesson) Tap(Button(Board!.Node)!);
        else if (lesson is { IsAside: true, hand.Node.Active: false }) Tap(lesson.tiger);
        else if (lesson.hint.Active && (lesson.goStart.Active || lesson.button.Node.Active)) Tap(Button(lesson.hint)!);
        else if (!lesson.hand.Node.Active) return false;
        else if (lesson.tutorialTable is { m_TargetPiecePosition: [var x, var y, _, _], m_TargetPieceVector: [var way, _] })
            Drag(Common.getPiecePosition(x, y), Common.getPiecePosition(x + Ways[way].X, y + Ways[way].Y));
        else if (lesson.tutorialTable.m_HandPosition.Length == 0 && lesson.mask1.ActiveInHierarchy) Tap(lesson.mask1);
        else if (Vector2.Distance(lesson.hand.StartPosition, lesson.hand.EndPosition) < Tapping)
            Tap(lesson.Node.ToWorld(new(lesson.hand.EndPosition, 0)));
        else Drag(lesson.Node.ToWorld(new(lesson.hand.StartPosition, 0)), lesson.Node.ToWorld(new(lesson.hand.EndPosition, 0)));
        return true;
    }

    /// <summary>Has seen enough: skips the step, or closes the board.</summary>
    public static void Skips()
    {
        if (Lesson is { skip.Active: true } lesson) Tap(lesson.skip);
        else Follows();
    }

    /// <summary>Taps where the paw points, just inside the frame.</summary>
    public static void TapsTheFingertip()
    {
        Vector2 middle = new(Lesson!.mask1.LocalPosition.X, Lesson.mask1.LocalPosition.Y), tip = Lesson.hand.EndPosition;
        Tap(Lesson.Node.ToWorld(new(tip + Vector2.Normalize(middle - tip) * 4, 0)));
    }

    /// <summary>Swaps two fruits that make a group.</summary>
    public static void Plays()
    {
        var cells = MoveHelper.getGrpahs()[0].getGraph();
        Drag(Common.getPiecePosition(cells[^1].x, cells[^1].y), Common.getPiecePosition(cells[0].x, cells[0].y));
    }

    public static void Tap(Node node) => Tap(node.Position);

    private static void Tap(Vector3 world)
    {
        Vector2 place = Screen(world);
        Pointer.Down(place);
        World.Step();
        Pointer.Up(place);
        World.Step();
    }

    private static void Drag(Vector3 from, Vector3 to)
    {
        Pointer.Down(Screen(from));
        World.Step();
        for (int step = 1; step <= 8; step++)
        {
            Pointer.Move(Screen(Vector3.Lerp(from, to, step / 8f)));
            World.Step();
        }
        Pointer.Up(Screen(to));
        World.Step();
    }

    private static Vector2 Screen(Vector3 place) => Camera.Active[^1].ToScreen(place);

    private static Node? Button(Node window) => window.GetAll<Button>().Last(button => button.Running).Node;
}
