using System.Numerics;

namespace GameTests.tutorial;

/// <summary>Does what a lesson shows, by eye: follows the paw, or taps the button.</summary>
internal static class Pupil
{
    /// <summary>The paw shows a tap by a short way.</summary>
    private const float Tapping = 40;

    private static readonly string[] Boards =
        [UIWindowType.UI_TUTORIAL_HINT_BOARD, UIWindowType.UI_TUTORIAL_SPECIAL_HINT_BOARD, UIWindowType.UI_TUTORIAL_GIFT];

    private static TutorialElement? Lesson => UIManager.Singleton.GetWindow<TutorialElement>(UIWindowType.UI_TUTORIAL);

    /// <summary>The step that can be seen now, 0 for none; a board has the number of its step as well.</summary>
    public static int Sees =>
        Lesson is { hint.Active: true } lesson ? lesson.tutorialTable.m_TutorialID : Board is null ? 0 : TutorialMain.TutorialID;

    private static WPanel? Board =>
        Boards.Select(name => UIManager.Singleton.GetWindow<WPanel>(name)).FirstOrDefault(board => board is not null);

    /// <summary>Starts the game and goes on as a guest.</summary>
    public static void Begins()
    {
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
        else if (lesson.goStart.Active || lesson.button.Node.Active) Tap(Button(lesson.hint)!);
        else if (!lesson.hand.Node.Active) return false;
        else if (Vector2.Distance(lesson.hand.StartPosition, lesson.hand.EndPosition) < Tapping) Tap(Fingertip(lesson));
        else Drag(lesson.Node.ToWorld(new(lesson.hand.StartPosition, 0)), lesson.Node.ToWorld(new(lesson.hand.EndPosition, 0)));
        return true;
    }

    /// <summary>Has seen enough: skips the step, or closes the board.</summary>
    public static void Skips() => Tap(Lesson?.skip ?? Button(Board!.Node)!);

    public static void Tap(Node node) => Tap(node.Position);

    // Where the paw ends, within the hole.
    private static Vector3 Fingertip(TutorialElement lesson)
    {
        const float Edge = 14;
        Vector3 middle = lesson.mask1.LocalPosition, room = new(lesson.mask1.Rect!.Size / 2 - new Vector2(Edge), 0);
        return lesson.Node.ToWorld(Vector3.Clamp(new(lesson.hand.EndPosition, 0), middle - room, middle + room));
    }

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
