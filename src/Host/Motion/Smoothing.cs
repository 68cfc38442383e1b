namespace Host;

public static class Smoothing
{
    /// <summary>
    /// Goes towards a target like a critically damped spring: quickly, without swinging. The speed is kept between calls.
    /// </summary>
    public static float Damp(float from, float to, ref float speed, float smoothTime, float seconds)
    {
        float pull = 2 / Math.Max(0.0001f, smoothTime), x = pull * seconds;
        float fade = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        float away = from - to, change = (speed + pull * away) * seconds;
        speed = (speed - pull * change) * fade;
        float next = to + (away + change) * fade;
        if (to > from != next > to) return next;
        speed = 0;
        return to;
    }
}
