/*
 * A hit that leaves hit points redraws the piece through refreshPiece and keeps it on the board;
 * the last one hides it and hands onDisappear to the crush effect as its callback.
 */
namespace ClientCore;

/// <summary>A coconut that falls and is swapped like a fruit; each hit opens it further.</summary>
public sealed class Wifi : BaseObstacle
{
    private const int HitSound = 44, CrackSound = 315;

    public Wifi(int x, int y, int hp) : base(x, y, hp)
    {
        name = "wifi";
        layer = "middle";
        moveable = true;
        id = 171;
        refreshPiece();
    }

    public override void onNormalAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        AudioMain.Singleton.eventInit(HitSound);
        // A piece that is already breaking must not start its last effect, and with it
        // onDisappear, a second time.
        if (isCrushing) return;
        AudioMain.Singleton.eventInit(CrackSound);

        if (hp > 0)
        {
            refreshPiece();
            if (isLanded) Common.shakeGameObject(m_piece, m_piece!.Position, 0.02f, 0.06f, 6);
            EffectManager.playWifiCrushEffect(Place, hp, () => { });
            return;
        }
        isCrushing = true;
        setVisible(false);
        EffectManager.playWifiCrushEffect(Place, hp, onDisappear);
    }

    public override void refreshPiece()
    {
        // The picture's name becomes the colour too: at 2 both are wifi_2. At zero the last ones
        // stay.
        if (hp > 0) showPicture(pieceColor = $"wifi_{hp}");
    }
}
