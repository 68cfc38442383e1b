namespace ClientCore;

/// <summary>Lets an effect play again after a while, each in its own time.</summary>
public sealed class SignEffectAnimation : Component
{
    private const float ShortestPause = 0.8f, LongestPause = 1.2f;

    [Layout] public Node effect = null!;

    /// <summary>The effect has ended.</summary>
    public void EffectAnimation() => Tween.Delay(Node, ToolsFunctions.GetRandom(ShortestPause, LongestPause), () =>
    {
        effect.Active = false;
        effect.Active = true;
    });
}
