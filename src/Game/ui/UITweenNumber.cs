namespace ClientCore;

/// <summary>Rolls the number of a label to a new one, so that counters do not jump.</summary>
public sealed class UITweenNumber : WindowTween
{
    private long _from, _to;

    /// <summary>Stands before the number and stays.</summary>
    private string _preText = "";

    private Label? _label;

    /// <summary>Starts from the number that the label shows. Where it shows none, the new one is there at once.</summary>
    public static UITweenNumber Begin(Label label, float duration, long number, string preText)
    {
        UITweenNumber tween = label.Node.GetOrAdd<UITweenNumber>();
        (tween._label, tween.Duration, tween._preText, tween._to) = (label, duration, preText, number);
        bool counts = TryParse(label.Text, preText.Length, out tween._from);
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
        if (_label is not null)
            _label.Text = _preText + (isFinished ? _to : _from + (long)(factor * (double)(_to - _from)));
    }

    private static bool TryParse(string text, int start, out long number)
    {
        number = 0;
        return start <= text.Length && long.TryParse(text.AsSpan(start), out number);
    }
}
