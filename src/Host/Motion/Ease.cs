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
    /// <summary>How far the movement has come at a share of its time.</summary>
    /// <param name="swing">How hard "Back" swings past its end: by a tenth of the way, with 0.9 by a thirtieth.</param>
    public static float At(this Ease ease, float t, float swing = 1.70158f) => ease switch
    {
        Ease.Linear => t,
        Ease.InQuad or Ease.InCubic or Ease.InSine or Ease.InBack or Ease.InElastic => In(ease, t, swing),
        Ease.OutQuad or Ease.OutCubic or Ease.OutSine or Ease.OutBack or Ease.OutElastic => 1 - In(ease - 1, 1 - t, swing),
        _ => t < 0.5f ? In(ease - 2, 2 * t, swing) / 2 : 1 - In(ease - 2, 2 - 2 * t, swing) / 2,
    };

    private static float In(Ease ease, float t, float swing) => ease switch
    {
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InBack => t * t * ((swing + 1) * t - swing),
        Ease.InElastic when t is <= 0 or >= 1 => t,
        Ease.InElastic => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * 2 * MathF.PI / 0.3f),
        _ => t,
    };
}
