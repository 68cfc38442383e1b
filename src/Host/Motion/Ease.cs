namespace Host;

/// <summary>How a movement gains and loses speed.</summary>
public enum Ease
{
    Linear,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InSine, OutSine, InOutSine,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
}

public static class EaseExtensions
{
    private const float Overshoot = 1.70158f;

    /// <summary>How far the movement has come at a share of its time.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InQuad or Ease.InCubic or Ease.InSine or Ease.InBack or Ease.InElastic => In(ease, t),
        Ease.OutQuad or Ease.OutCubic or Ease.OutSine or Ease.OutBack or Ease.OutElastic => 1 - In(ease - 1, 1 - t),
        _ => t < 0.5f ? In(ease - 2, 2 * t) / 2 : 1 - In(ease - 2, 2 - 2 * t) / 2,
    };

    private static float In(Ease ease, float t) => ease switch
    {
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.InElastic when t is <= 0 or >= 1 => t,
        Ease.InElastic => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * 2 * MathF.PI / 0.3f),
        _ => t,
    };
}
