namespace ClientCore;

public enum STREAM_TYPES { NONE = -1, STREAM_NORMAL, STREAM_PURPLE }

/// <summary>Honey under a cell: matches spread it, and only honey of the other kind takes its place.</summary>
public sealed class Stream : BaseObstacle
{
    public Stream(int x, int y, STREAM_TYPES type, bool noAnimation) : base(x, y, 1)
    {
        name = "stream";
        layer = "bottom";
        id = PieceIds.Stream + (int)type;
        showPicture(type == STREAM_TYPES.STREAM_NORMAL ? "stream" : "stream_purple");
        if (!noAnimation) grow((int)type);
    }

    private void grow(int kind)
    {
        setVisible(false);
        Tween.Scale(m_piece!, Vector3.One, 0.3f, Ease.OutBack);
        EffectManager.playStreamCreateEffect(Place, () => { }, kind);
    }

    public override void onCrush(string origin)
    {
        if (origin == "stream") m_piece?.Destroy();
    }
}
