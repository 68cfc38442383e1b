namespace ClientCore;

/// <summary>Lets the parts of a window pop up one after another.</summary>
public static class PopIn
{
    private const float Seconds = 0.25f;

    /// <summary>Hides the parts now and shows each in its turn.</summary>
    /// <param name="step">Seconds from one to the next.</param>
    public static void Show(IEnumerable<Node> parts, float step = 0.06f, float delay = 0)
    {
        foreach (Node part in parts)
        {
            Tween.Cancel(part, complete: true);
            Vector3 size = part.Scale;
            (part.Active, part.Scale) = (true, new(0, 0, 1));
            Tween.Scale(part, size, Seconds, Ease.OutBack, delay).Then(() => part.Scale = size);
            delay += step;
        }
    }
}
