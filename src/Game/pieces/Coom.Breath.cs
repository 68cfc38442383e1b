/*
 * The croak is a chain that renews itself: a wait on m_piece leads to startBreath, which hides the
 * resting body and plays the effect, whose callback shows the body and starts the next wait.
 */
namespace ClientCore;

/// <summary>The small frog croaks now and then while it waits.</summary>
public sealed partial class Coom
{
    private const string RestingBody = "heiqiu-heiqiu_budong_01";

    private Node? _breathEffect;

    /// <summary>It was taken off a weekly board.</summary>
    private bool _isRemoved;

    public void removeFromWeeklyMatch()
    {
        stopBreath();
        _isRemoved = true;
    }

    private void startBreathLoop()
    {
        if (hp == 1 && !_isRemoved) Tween.Delay(m_piece!, Global.Decor.Next(3, 6), startBreath);
    }

    private void startBreath()
    {
        var body = m_piece!.Find(RestingBody);
        if (body != null) body.Active = false;
        _breathEffect = EffectManager.playCoomBreathEffect(m_piece, Vector3.Zero, () =>
        {
            _breathEffect = null;
            if (body != null) body.Active = true;
            startBreathLoop();
        });
    }

    private void stopBreath()
    {
        // The effect goes first, so that a wait which its ending may start on m_piece is cancelled
        // by the next line.
        if (_breathEffect != null) Tween.Cancel(_breathEffect, complete: true);
        Tween.Cancel(m_piece!);
    }
}
