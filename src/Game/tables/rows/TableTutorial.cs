namespace ClientCore;

/// <summary>One step of a tutorial, with everything that it shows.</summary>
public sealed class TableTutorial : TableInterface
{
    public int m_ID;
    /// <summary>The step, as code asks for it: see <see cref="TUTORIAL_ORDER_TYPE"/>.</summary>
    public int m_TutorialID;
    /// <summary>Where it happens: see <see cref="TUTORIAL_TYPE"/>.</summary>
    public int m_Type;
    [Refers("Tutorial")] public int m_NextID;
    /// <summary>The last row of a lesson remembers it by this number; -1 by the step's own.</summary>
    public int m_SaveID;
    /// <summary>1: a touch ends it. Without a button it also does what it touches.</summary>
    public int m_IsCloseMask;
    /// <summary>1: a touch on the dark ends it.</summary>
    public int m_IsCloseBackground;
    public int m_IsHint;
    public int[] m_HintPosition;
    public float[] m_HintAnchors;
    public float[] m_HintPivot;
    /// <summary>
    /// What is said, in pairs: 0 and words, 1 and a picture of the board, or 2 and an effect. %1 is the pet of the garden.
    /// </summary>
    public string m_Hint;
    /// <summary>The lion's movements, one after the other.</summary>
    public string m_HintImage;
    public int[] m_HintImagePosition;
    public int[] m_HintImageRotation;
    [Picture] public string m_HintBubble;
    public int[] m_HintBubbleSize;
    public int[] m_HintBubblePosition;
    public string m_HintArrow;
    public float[] m_HintArrowPosition;
    public int[] m_HintArrowRotation;
    public string m_HintIcon;
    public int[] m_HintIconPosition;
    public string m_HintEffect;
    public int m_IsButton;
    public string m_Button;
    [Picture] public string m_ButtonImage;
    public int m_IsTopShadow;
    public int m_TopShadowHeight;
    /// <summary>The hole in the dark: its middle and size, measured from the thing that the step points at.</summary>
    public int[] m_MaskCenter1;
    public int[] m_MaskSize1;
    public int[] m_MaskImageSize1;
    public int[] m_MaskRotation1;
    [Picture] public string m_MaskImage1;
    /// <summary>A second hole beside it.</summary>
    public int[] m_MaskCenter2;
    public int[] m_MaskSize2;
    /// <summary>1: what the hole shows takes no touch; one anywhere ends the step.</summary>
    public int m_MaskCenter3;
    /// <summary>A guided swap: the two cells, and in the next column which way each goes.</summary>
    public int[] m_TargetPiecePosition;
    public int[] m_TargetPieceVector;
    /// <summary>The fruits that hop meanwhile.</summary>
    public int[] m_TargetPieceHintPosition;
    public int m_IsHand;
    /// <summary>A way of its own for the paw: from where to where.</summary>
    public int[] m_HandPosition;
    public float[] m_HandSpeed;
    /// <summary>Hours of endless hearts in the first present.</summary>
    public int m_UnlimitedStamina;
    [Picture] public string m_FlyImage;
    [Picture] public string m_SpecialImage;
    public string m_HintBoard;
    public string m_HintBoardPath;
    public string m_HintBoardTitle;
    public string m_HintBoardNormalAnimation;
    public string m_HintBoardAction;
    public string m_HintBoardEffect;
    public string m_HintBoardText;
    public int m_HintBoardIsOverFlow;
    /// <summary>1: the board that shows all four sparkling fruits.</summary>
    public int m_SpecialHintBoard;
    /// <summary>What the first animal of the map says meanwhile.</summary>
    public string m_AnimalTalk;
    public int m_Gift;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_TutorialID);
        s.Parse(ref m_Type);
        s.Parse(ref m_NextID);
        s.Parse(ref m_SaveID);
        s.Parse(ref m_IsCloseMask);
        s.Parse(ref m_IsCloseBackground);
        s.Parse(ref m_IsHint);
        s.Parse(ref m_HintPosition);
        s.Parse(ref m_HintAnchors);
        s.Parse(ref m_HintPivot);
        s.Parse(ref m_Hint);
        s.Parse(ref m_HintImage);
        s.Parse(ref m_HintImagePosition);
        s.Parse(ref m_HintImageRotation);
        s.Parse(ref m_HintBubble);
        s.Parse(ref m_HintBubbleSize);
        s.Parse(ref m_HintBubblePosition);
        s.Parse(ref m_HintArrow);
        s.Parse(ref m_HintArrowPosition);
        s.Parse(ref m_HintArrowRotation);
        s.Parse(ref m_HintIcon);
        s.Parse(ref m_HintIconPosition);
        s.Parse(ref m_HintEffect);
        s.Parse(ref m_IsButton);
        s.Parse(ref m_Button);
        s.Parse(ref m_ButtonImage);
        s.Parse(ref m_IsTopShadow);
        s.Parse(ref m_TopShadowHeight);
        s.Parse(ref m_MaskCenter1);
        s.Parse(ref m_MaskSize1);
        s.Parse(ref m_MaskImageSize1);
        s.Parse(ref m_MaskRotation1);
        s.Parse(ref m_MaskImage1);
        s.Parse(ref m_MaskCenter2);
        s.Parse(ref m_MaskSize2);
        s.Parse(ref m_MaskCenter3);
        s.Parse(ref m_TargetPiecePosition);
        s.Parse(ref m_TargetPieceVector);
        s.Parse(ref m_TargetPieceHintPosition);
        s.Parse(ref m_IsHand);
        s.Parse(ref m_HandPosition);
        s.Parse(ref m_HandSpeed);
        s.Parse(ref m_UnlimitedStamina);
        s.Parse(ref m_FlyImage);
        s.Parse(ref m_SpecialImage);
        s.Parse(ref m_HintBoard);
        s.Parse(ref m_HintBoardPath);
        s.Parse(ref m_HintBoardTitle);
        s.Parse(ref m_HintBoardNormalAnimation);
        s.Parse(ref m_HintBoardAction);
        s.Parse(ref m_HintBoardEffect);
        s.Parse(ref m_HintBoardText);
        s.Parse(ref m_HintBoardIsOverFlow);
        s.Parse(ref m_SpecialHintBoard);
        s.Parse(ref m_AnimalTalk);
        s.Parse(ref m_Gift);
    }
}
