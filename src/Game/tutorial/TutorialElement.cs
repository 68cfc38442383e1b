using System.Collections;

namespace ClientCore;

/// <summary>
/// One step of a lesson, over whatever screen there is: a lion says a sentence, a paw shows the move, and everything but the
/// thing itself is dim and takes no touch. One window shows all steps, each from its row.
/// </summary>
public sealed partial class TutorialElement : WWindow, IUpdate
{
    // Above what stands out of a window, below boxes and awards.
    private static readonly DrawOrder AboveWindows = DrawOrder.UI(5);

    /// <summary>Covers the screen where there is no hole.</summary>
    [Layout] public Picture backGround = null!;

    /// <summary>A band along the upper edge, for steps that need the rest of the screen.</summary>
    [Layout] public Picture topShadow = null!;
    [Layout] public Node skip = null!;

    /// <summary>Seconds that a step waits for what it points at.</summary>
    private const float Patience = 3;

    /// <summary>Seconds in which it grows dark.</summary>
    private const float Dusk = 0.2f;

    // When it was last dark: the next step begins as the one before ended.
    private static double _lastDark;

    static TutorialElement() => Singletons.OnReset(() => _lastDark = 0);

    private Node? _thing;

    public TableTutorial tutorialTable { get; private set; } = null!;

    private TUTORIAL_ORDER_TYPE Step => (TUTORIAL_ORDER_TYPE)tutorialTable.m_TutorialID;

    // The next sentence comes in the same place: a double click still means the one before, whoever reads fast goes on.
    protected override float FirstLook => 0.4f;

    /// <summary>Shows a step as soon as the screen is ready for it.</summary>
    internal static bool Open(TableTutorial row)
    {
        // A button that this lesson hands over is there from now on.
        Hub?.OnRecordChange();
        if (isReady(row)) return show(row);
        TutorialMain.Awaited = row;
        Routine wait = WindowRoot.current!.StartRoutine(showLater(row));
        if (isInLevel(row) && !TutorialMain.IsAside(row))
        {
            Pointer.Lock(wait);
            // Whoever has swiped on while everything fell would spoil the board for this step.
            GridManager.Instance().forgetAsked();
        }
        return true;
    }

    private static IEnumerator showLater(TableTutorial row)
    {
        string scene = World.SceneName;
        float waited = 0;
        while (isWanted() && !isReady(row) && waited < Patience)
        {
            if (!isInLevel(row) && !IsGiving) waited += Clock.Delta;
            yield return null;
        }
        bool isStillWanted = isWanted();
        if (TutorialMain.Awaited == row) TutorialMain.Awaited = null;
        if (!isStillWanted)
        {
            // Whoever has gone on in the middle of a lesson does not hear it from its beginning again.
            if (TutorialMain.HasBegun(row)) TutorialMain.Finish(row);
            yield break;
        }
        // What it points at does not come: the player is not held up by it again.
        if (!isReady(row) || !show(row)) TutorialMain.Finish(row);

        bool isWanted() => World.SceneName == scene && TutorialMain.Awaited == row
            && !(isInLevel(row) && GridManager.Instance().targetManager.isEnd);
    }

    [InLevel(4)]
    public static void Sample() => show(TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.LEVEL_4_2]);

    public void Update()
    {
        if (!IsAside && Node.Alpha > 0 && (mask.Active || backGround.Node.Active)) _lastDark = Clock.RealTime;
        if (TutorialMain.HintFlag) watchMove();
        else if (TutorialMain.PieveMoveFlag && TutorialMain.HasSwap(tutorialTable)) ToBack();
        // What the step points at has gone, whoever took it away.
        else if (_thing is { ActiveInHierarchy: false }) end(isOnMap: false);
        else if (IsAside) waitForTouch();
    }

    /// <summary>What this step asks for is done.</summary>
    public override void ToBack()
    {
        if (!activeInHierarchy) return;
        base.ToBack();
        TutorialMain.GoOn(tutorialTable);
    }

    /// <summary>The player knows this.</summary>
    public void Skip()
    {
        // He may tap on where the lesson is offered again.
        Hurry.Calm();
        end(isOnMap: Hub is { } hub && _thing?.IsBelow(hub.Node) == true);
    }

    protected override void Fill()
    {
        (TutorialMain.CheckPieceflag, TutorialMain.PieveMoveFlag) = (TutorialMain.HasSwap(tutorialTable), false);
        setScene();
        _thing = findThing(tutorialTable);
        Node.Order = AboveWindows;
        Node.SetLast();
        clickToBack = tutorialTable is { m_IsCloseMask: 1 } or { m_MaskCenter3: 1 };
        _age = 0;
        backGround.Node.Get<ClickCall>()!.Enabled = tutorialTable.m_IsCloseBackground == 1;
        showHint();
        showHoles();
        showGround();
        growDark();
        lookRound();
        showHand();
        placeSkip();
        showDuel();
        if (isInLevel(tutorialTable) && tutorialTable.m_TargetPieceHintPosition.Length > 1) StartRoutine(showPieces());
    }

    // However the window goes, the board is free again.
    protected override void OnDisable()
    {
        TutorialMain.CheckPieceflag = TutorialMain.HintFlag = false;
        Pointer.Unlock(this);
        showNewcomer();
        Garden?.CallPip(away: false);
        endDuel();
        base.OnDisable();
    }

    private void end(bool isOnMap)
    {
        base.ToBack();
        TutorialMain.Skip(tutorialTable, isOnMap);
    }

    private static bool isInLevel(TableTutorial row) => row.m_Type == (int)TUTORIAL_TYPE.LEVEL;

    private static bool show(TableTutorial row) => TutorialMain.IsPossible(row)
        && UIManager.Singleton.Open<TutorialElement>(UIWindowType.UI_TUTORIAL,
            prepare: window => window.tutorialTable = row) is not null;

    // The pieces of the move pulse.
    private IEnumerator showPieces()
    {
        yield return null;
        MoveHelper.setCustomPieces([.. tutorialTable.m_TargetPieceHintPosition.Chunk(2)
            .Select(cell => new Point(cell[0], cell[1]))]);
    }

    // The swap was made: the player watches what comes of it.
    private void watchMove()
    {
        TutorialMain.HintFlag = false;
        mask.Active = hint.Active = hand.Node.Active = skip.Active = false;
    }

    private void growDark()
    {
        bool isDark = Clock.RealTime - _lastDark < 0.1;
        Node.Alpha = isDark ? 1 : 0;
        if (!isDark) StartRoutine(dusk());

        // Who pulls already needs no words about it, unless he lets go too early.
        IEnumerator dusk()
        {
            while (IsPullingOut && Pointer.Fingers > 0) yield return null;
            Tween.Fade(Node, 1, Dusk);
        }
    }

    // Holes darken the rest themselves.
    private void showGround()
    {
        bool hasShadow = tutorialTable.m_IsTopShadow == 1;
        backGround.Node.Active = !mask.Active && !IsAside;
        backGround.Color = hasShadow || IsTour ? default : highLightMask.Color;
        topShadow.Node.Active = hasShadow;
        topShadow.Rect.Size = topShadow.Rect.Size with { Y = tutorialTable.m_TopShadowHeight };
        topShadow.Node.LocalPosition =
            topShadow.Node.LocalPosition with { Y = Node.Rect!.Max.Y - tutorialTable.m_TopShadowHeight };
    }
}
