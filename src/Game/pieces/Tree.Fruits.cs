namespace ClientCore;

/// <summary>The look of a bush: three fruits between its front and its back, each with a flash for the bloom.</summary>
public sealed partial class Tree
{
    private static readonly Vector3[] places = [new(0.05f, 0.1f, 0.1f), new(-0.14f, -0.14f, 0.1f), new(0.14f, -0.15f, 0.1f)];
    private static readonly float[] sizes = [1, 1, 0.8f];
    private static readonly float[] turns = [0, 5, 15];

    // By hit points: the fruits are largest just before the bloom.
    private static readonly float[] bigsizes = [1, 1, 0.8f, 0.6f];

    private readonly Node[] pieces = new Node[3], effects = new Node[3];
    private Node leafEffect = null!;

    private void createSmallPieces()
    {
        var body = m_piece!;
        if (RPrefab.Instantiate(RPrefab.kPreFabObjectPath, "game_shucong_back", body) is { } back)
            back.LocalPosition = new(0, 0, 0.2f);
        leafEffect = EffectManager.playTreeEffect(Vector3.Zero, body);
        string picture = $"game_shucong_0{Common.getPieceTypeByColor(pieceColor)}";
        for (int i = 0; i < pieces.Length; i++)
        {
            pieces[i] = RPrefab.Instantiate(RPrefab.kPreFabObjectPath, picture, body) ?? new(picture, body);
            pieces[i].LocalPosition = places[i];
            pieces[i].Angle = turns[i];
            // The light shines from behind the fruit.
            effects[i] = EffectManager.playTreeFlashEffect(places[i] + new Vector3(0, 0, 0.05f), body);
            effects[i].Scale = new(0.8f, 0.8f, 1);
        }
        setBlooming(false);
    }

    /// <summary>The fruits take the size of the hit points.</summary>
    public override void refreshPiece()
    {
        for (int i = 0; i < pieces.Length; i++)
        {
            float size = sizes[i] * bigsizes[Math.Clamp(hp, 0, RipeAfter)];
            Tween.Scale(pieces[i], new(size, size, 1), 0.2f, Ease.InBack);
        }
    }

    private void shedLeaves()
    {
        leafEffect.Active = false;
        leafEffect.Active = true;
        AudioMain.Singleton.eventInit(RustleSound);
    }

    private void setBlooming(bool blooming)
    {
        foreach (var flash in effects) flash.Active = blooming;
    }
}
