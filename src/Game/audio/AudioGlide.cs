namespace ClientCore;

/// <summary>A volume on its way to another one.</summary>
public struct AudioGlide(float value)
{
    private float target = value;
    private float speed;

    public float Value { get; private set; } = value;

    public readonly bool Arrived => Value == target;

    public void To(float volume, float seconds)
    {
        target = volume;
        if (seconds <= 0) Value = volume;
        else speed = Math.Abs(volume - Value) / seconds;
    }

    public void Advance(float seconds)
    {
        float step = speed * seconds;
        Value = Math.Abs(target - Value) <= step ? target : Value + Math.Sign(target - Value) * step;
    }
}
