/*
 * Turns the row in tutorialTable into what the lion shows and says during a step. showHint leads:
 * it hides everything when the row has neither words nor a button, else it poses the lion, places
 * the whole group, fills the bubble and its text, and last chooses between the plain button and
 * goStart. The lion is made once in Init and posed anew for each step, while pictures among the
 * words are destroyed and rebuilt. lookRound measures the bubble and the lion where they are put
 * here, so it has to run afterwards.
 */
namespace ClientCore;

// The lion and what he says.
public sealed partial class TutorialElement
{
    private const string Lion = "shizi_jiaocheng";
    private const float LionFeet = 120, PictureSize = 69;
    private const int TwoLines = 100;

    [Layout] public Node hint = null!;
    [Layout] public Label hintText1 = null!;
    [Layout] public Picture bubble = null!;
    [Layout] public Picture bubbleArrow = null!;
    [Layout] public Picture icon = null!;

    /// <summary>Holds pictures and effects that stand among the words.</summary>
    [Layout] public Node hintNode = null!;

    /// <summary>Where the lion stands.</summary>
    [Layout] public Node tiger = null!;

    [Layout] public Picture button = null!;
    [Layout] public Label buttonText = null!;

    /// <summary>Begins something, in place of the button.</summary>
    [Layout] public Node goStart = null!;

    private FigurePicture? _lion;

    /// <summary>
    /// Either flag is enough, and with no row at all the pattern fails and gives false.
    /// </summary>
    private bool HasHint => tutorialTable is { m_IsHint: 1 } or { m_IsButton: 1 };

    protected override void Init()
    {
        _lion = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, Lion, tiger)?.Get<FigurePicture>();
        base.Init();
    }

    private void showHint()
    {
        TableTutorial row = tutorialTable;
        hint.Active = HasHint;
        if (!hint.Active) return;
        // A button may stand there alone.
        bubble.Node.Parent!.Active = tiger.Parent!.Active = row.m_IsHint == 1;
        // The lion goes first: placeHint reads on which side he stands and, for a small hint,
        // raises him from there. The other way round, showLion would overwrite the raise.
        showLion();
        placeHint();
        showBubble();
        say();

        // The last sentence of a lesson sends the player off.
        goStart.Active = row is { m_IsButton: 1, m_SaveID: > 0, m_HintBubbleSize: [_, >= TwoLines] }
            && (row.m_MaskSize1.Length < 2 || row.m_SaveID == (int)TUTORIAL_ORDER_TYPE.LEVEL_10);
        // Measured from the bubble: one of 400 by 120 gives x = 400 * 0.5 - 125 = 75 and y = -90;
        // from a height of 150 on, y is -140.
        if (goStart.Active)
            goStart.LocalPosition = new(row.m_HintBubbleSize[0] * 0.5f - 125, row.m_HintBubbleSize[1] < 150 ? -90 : -140, 0);
        button.Node.Active = row.m_IsButton == 1 && !goStart.Active;
        buttonText.Text = row.m_Button;
        if (row.m_ButtonImage != "") button.Frame = RTexture.LoadSprite(row.m_ButtonImage);
    }

    private void showLion()
    {
        tiger.Active = tutorialTable.m_HintImage != "";
        if (!tiger.Active || _lion is null) return;
        // Rows give a point 120 above his node, so a y of 0 puts the node at -120.
        tiger.LocalPosition = placeOf(tutorialTable.m_HintImagePosition) - new Vector3(0, LionFeet, 0);
        // Turned round he looks to the left.
        tiger.Scale =
            tiger.Scale with { X = MathF.Abs(tiger.Scale.X) * (tutorialTable.m_HintImageRotation is [_, 180, _] ? -1 : 1) };
        string[] moves = tutorialTable.m_HintImage.Split('|');
        _lion.Clear();
        // With "a|b|c", a and b play once and c goes on until the next step clears the queue.
        for (int i = 0; i < moves.Length; i++) _lion.Queue(moves[i], loop: i == moves.Length - 1);
    }

    private void showBubble()
    {
        TableTutorial row = tutorialTable;
        // Words without a bubble picture still show it, with the frame it had before; a row
        // without a size likewise keeps the old one.
        bubble.Node.Active = row.m_HintBubble != "" || row.m_Hint != "";
        if (!bubble.Node.Active) return;
        if (row.m_HintBubble != "") bubble.Frame = RTexture.LoadSprite(row.m_HintBubble);
        bubble.Node.LocalPosition = placeOf(row.m_HintBubblePosition);
        if (row.m_HintBubbleSize is [var width, var height]) bubble.Rect.Size = new(width, height);
        bubbleArrow.Node.Active = row.m_HintArrow != "";
        if (!bubbleArrow.Node.Active) return;
        bubbleArrow.Frame = RTexture.LoadSprite(row.m_HintArrow);
        bubbleArrow.SetNativeSize();
        if (row.m_HintArrowPosition is [var x, var y, ..]) bubbleArrow.Node.LocalPosition = new(x, y, 0);
        if (row.m_HintArrowRotation is [.., var turn]) bubbleArrow.Node.Angle = turn;
    }

    // Pairs of a kind and a value: 0 words, 1 a picture of the board, 2 an effect.
    private void say()
    {
        // Goes through a copy, as destroying a node may change the list of children.
        foreach (Node old in hintNode.Children.ToArray()) old.Destroy();
        icon.Node.Active = tutorialTable.m_HintIcon != "";
        if (icon.Node.Active)
        {
            icon.Frame = RTexture.LoadSprite(RPrefab.kPreFabObjectPath, tutorialTable.m_HintIcon);
            icon.SetNativeSize();
            icon.Node.LocalPosition = placeOf(tutorialTable.m_HintIconPosition);
        }
        string text = "";
        int pictures = 0;
        foreach (string[] part in tutorialTable.m_Hint.Split('|').Chunk(2))
        {
            // An empty hint splits into one empty string, a chunk of one, and is passed over here,
            // as is a kind left without its value.
            if (part is not [var kind, var value]) continue;
            // "0|Take |1|x|0|this" joins the words to "Take this" and makes x picture number 0.
            // The number rises even if nothing could be made, so later pictures keep their own
            // places.
            if (kind == "0") text += NomalText(value);
            else add(kind == "1" ? RPrefab.kPreFabObjectPath : RPrefab.kPreFabEffectPath, value, pictures++);
        }
        // The name is put in after NomalText has run, so spaces within it can still break a line.
        hintText1.Text = text.Replace("%1", PetName);
    }

    /// <summary>Lines break only where the text says so.</summary>
    public static string NomalText(string text) => text.Replace(' ', '\u00A0').Replace("\\n", "\n");

    private void add(string path, string name, int number)
    {
        if (RPrefab.Instantiate(path, name, hintNode) is not { } node) return;
        // Three numbers belong to each picture, the third unused: number 1 reads entries 3 to 5.
        // Where the row has too few, the picture stands at the origin of hintNode.
        node.LocalPosition = tutorialTable.m_HintIconPosition.Skip(3 * number).Take(3).ToArray() is { Length: 3 } place
            ? placeOf(place)
            : default;
        if (node.Get<Sprite>() is { Frame: { } picture })
        {
            // Dividing by the picture's own size lets large and small ones come out equally big.
            node.Scale = new(new Vector2(PictureSize * Camera.UnitsPerWorld) / picture.Size, 1);
            return;
        }
        // Effects are measured as on the board.
        foreach (Effect part in node.GetAll<Effect>()) part.OnCanvas = false;
        node.Scale = new(PictureSize, PictureSize, 1);
    }

    private static Vector3 placeOf(int[] place) => place is [var x, var y, ..] ? new(x, y, 0) : default;
}
