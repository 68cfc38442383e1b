namespace ClientCore;

/// <summary>The look of a bush: three fruits between its front and its back, each with a flash for the bloom.</summary>
public sealed partial class Tree
{
    private static readonly Vector3[] Places = [new(0.05f, 0.1f, 0.1f), new(-0.14f, -0.14f, 0.1f), new(0.14f, -0.15f, 0.1f)];
    private static readonly float[] Sizes = [1, 1, 0.8f];
    private static readonly float[] Turns = [0, 5, 15];

    // By hit points: the fruits are largest just before the bloom.
    private static readonly float[] Growth = [1, 1, 0.8f, 0.6f];

    private readonly Node[] _pieces = new Node[3], _effects = new Node[3];
    private Node _leafEffect = null!;

    private void createSmallPieces()
    {
        var body = m_piece!;
        if (RPrefab.Instantiate(RPrefab.kPreFabObjectPath, "game_shucong_back", body) is { } back)
            back.LocalPosition = new(0, 0, 0.2f);
        _leafEffect = EffectManager.playTreeEffect(Vector3.Zero, body);
        string picture = $"game_shucong_0{Common.getPieceTypeByColor(pieceColor)}";
        for (int i = 0; i < _pieces.Length; i++)
        {
            _pieces[i] = makeObject(picture, body);
            _pieces[i].LocalPosition = Places[i];
            _pieces[i].Angle = Turns[i];
            // The light shines from behind the fruit.
            _effects[i] = EffectManager.playTreeFlashEffect(Places[i] + new Vector3(0, 0, 0.05f), body);
            _effects[i].Scale = new(0.8f, 0.8f, 1);
        }
        setBlooming(false);
    }

    /// <summary>The fruits take the size of the hit points.</summary>
    public override void refreshPiece()
    {
        for (int i = 0; i < _pieces.Length; i++)
        {
            float size = Sizes[i] * Growth[Math.Clamp(hp, 0, RipeAfter)];
            Tween.Scale(_pieces[i], new(size, size, 1), 0.2f, Ease.InBack);
        }
    }

    /// <summary>It gives way and swells again. The board does not wait for that.</summary>
    private void springBack() => Common.resize(this, 0.8f, 1, 0.35f, Ease.OutBack);

    private void shedLeaves()
    {
        _leafEffect.Active = false;
        _leafEffect.Active = true;
        AudioMain.Singleton.eventInit(RustleSound);
    }

    private void setBlooming(bool blooming)
    {
        foreach (var flash in _effects) flash.Active = blooming;
    }
}
