using System.Collections;
using static ClientCore.TUTORIAL_ORDER_TYPE;

namespace ClientCore;

// The hole round the thing that the player is to touch, and the paw that shows how.
public sealed partial class TutorialElement
{
    private const float FlyTime = 0.5f;

    [Layout] public HighLightMask highLightMask = null!;
    [Layout] public Node mask = null!;

    /// <summary>The hole with its frame, a second one across it or elsewhere, and the place where alone touches pass.</summary>
    [Layout] public Node mask1 = null!, mask2 = null!, mask3 = null!;
    [Layout] public Picture maskImage1 = null!, maskImage2 = null!;

    [Layout] public TutorialHand hand = null!;

    /// <summary>Flies to the place where it belongs from now on.</summary>
    [Layout] public Picture fly = null!;

    /// <summary>A picture of the step, and a way from what is dragged to where it belongs.</summary>
    [Layout] public Picture special = null!;
    [Layout] public Node special2 = null!;

    /// <summary>Where a step lets something shine.</summary>
    [Layout] public Node effect = null!;

    private FigurePicture? _hammer;

    // The button that something flies to; it is not seen before.
    private Node? _newcomer;

    // Rows measure from the thing, or from the middle of the screen.
    private Vector3 Origin => _thing is null ? default : Node.ToLocal(_thing.Position);

    private void showHoles()
    {
        TableTutorial row = tutorialTable;
        mask1.Active = row.m_MaskCenter1.Length == 2;
        mask2.Active = mask1.Active && row.m_MaskCenter2.Length == 2;
        mask3.Active = row.m_MaskCenter3 == 1 || OnlyTells || IsDrag;
        mask.Active = mask1.Active || IsDrag;
        highLightMask.targetRectTransform1 = mask1.Active && !IsAside ? mask1 : null;
        highLightMask.targetRectTransform2 = mask2.Active && !IsAside ? mask2 : null;
        highLightMask.targetRectTransform3 = mask3.Active ? mask3 : null;
        highLightMask.thing = null;
        (mask3.LocalPosition, mask3.Rect!.Size) = IsDrag ? (Drawer, DrawerSize) : default;
        if (!mask1.Active) return;

        place(mask1, row.m_MaskCenter1, row.m_MaskSize1);
        if (mask2.Active) place(mask2, row.m_MaskCenter2, row.m_MaskSize2);
        maskImage1.Node.Active = row.m_MaskImage1 != "";
        if (maskImage1.Node.Active) maskImage1.Frame = RTexture.LoadSprite(row.m_MaskImage1);
        if (row.m_MaskImageSize1 is [var width, var height]) maskImage1.Rect.Size = new(width, height);
        if (row.m_MaskRotation1 is [.., var turn]) mask1.Angle = turn;
        // Round holes that cross there is one frame.
        maskImage2.Node.Active = !frameOf(mask1).Meets(frameOf(mask2));

        void place(Node hole, int[] centre, int[] size)
        {
            hole.LocalPosition = Origin + placeOf(centre);
            if (size is [var width, var height]) hole.Rect!.Size = new(width, height);
        }
    }

    // A tap on what is shown goes on as well, where there is nothing to do with it.
    private bool OnlyTells => tutorialTable.m_IsCloseMask == 1 && !IsAside;

    private void showHand()
    {
        special.Node.Active = tutorialTable.m_SpecialImage != "";
        if (special.Node.Active)
        {
            special.Frame = RTexture.LoadSprite(tutorialTable.m_SpecialImage);
            special.SetNativeSize();
        }
        special2.Active = fly.Node.Active = hand.Node.Active = false;
        showTool();
        if (tutorialTable.m_FlyImage != "") StartRoutine(arrive());
        else if (IsDrag) showWay();
        else point(Origin);
    }

    // A tool strikes where it is to be used.
    private void showTool()
    {
        string strike = Step switch { LEVEL_7_5 => "chuizi", LEVEL_18_2 => "mofabang", _ => "" };
        if (_hammer is not null) _hammer.Node.Active = strike != "";
        if (strike == "") return;
        _hammer ??= RPrefab.Instantiate(RPrefab.kPreFabUIPath, "chuizi", Node)?.Get<FigurePicture>();
        if (_hammer is null) return;
        _hammer.Node.Index = hand.Node.Index;
        _hammer.Node.LocalPosition = mask1.LocalPosition;
        _hammer.Play(strike, loop: true);
    }

    // Where a row says itself how the paw goes, the frame holds more than the one thing.
    private void point(Vector3 from)
    {
        if (tutorialTable.m_IsHand != 1) return;
        if (tutorialTable.m_HandPosition is [var x, var y, var toX, var toY])
            hand.Show(flat(from) + new Vector2(x, y), flat(from) + new Vector2(toX, toY), tutorialTable.m_HandSpeed);
        else pointFromOutside();
    }

    // Something new comes to its place; then the lion says what it is.
    private IEnumerator arrive()
    {
        Pointer.Lock(this);
        hint.Active = false;
        // The way home has been there since the pet came.
        _newcomer = Step == TUTORIAL_ORDER_TYPE.PET ? null : _thing?.Parent;
        if (_newcomer is not null) _newcomer.Alpha = 0;
        fly.Node.Active = true;
        fly.Frame = RTexture.LoadSprite(tutorialTable.m_FlyImage);
        fly.SetNativeSize();
        fly.Node.LocalPosition = default;
        Tween.MoveLocal(fly.Node, Origin, FlyTime, Ease.InOutQuad);
        yield return Wait.Seconds(FlyTime);
        fly.Node.Active = false;
        hint.Active = HasHint;
        showNewcomer();
        point(Origin);
        Pointer.Unlock(this);
    }

    private void showNewcomer()
    {
        if (_newcomer is { Alive: true }) _newcomer.Alpha = 1;
        _newcomer = null;
    }
}
