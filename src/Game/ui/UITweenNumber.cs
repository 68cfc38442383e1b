namespace ClientCore;

/// <summary>Rolls the number of a label to a new one, so that counters do not jump.</summary>
public sealed class UITweenNumber : WindowTween
{
    private long from, to;

    /// <summary>Stands before the number and stays.</summary>
    private string preText = "";

    private Label? mLabel;

    /// <summary>Starts from the number that the label shows. Where it shows none, the new one is there at once.</summary>
    public static UITweenNumber Begin(Label label, float duration, long number, string preText)
    {
        UITweenNumber tween = label.Node.GetOrAdd<UITweenNumber>();
        (tween.mLabel, tween.Duration, tween.preText, tween.to) = (label, duration, preText, number);
        bool counts = TryParse(label.Text, preText.Length, out tween.from);
        if (duration > 0 && counts) tween.Play();
        else
        {
            tween.Stop();
            tween.Sample(1, finished: true);
        }
        return tween;
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        if (mLabel is not null)
            mLabel.Text = preText + (isFinished ? to : (long)((1 - factor) * (double)from + factor * (double)to));
    }

    private static bool TryParse(string text, int start, out long number)
    {
        number = 0;
        return start <= text.Length && long.TryParse(text.AsSpan(start), out number);
    }
}
