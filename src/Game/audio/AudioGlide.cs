/*
 * Moves a value evenly: To sets target and speed, and each Advance goes one step for the seconds
 * passed.
 */
namespace ClientCore;

/// <summary>A volume on its way to another one.</summary>
public struct AudioGlide(float value)
{
    private float _target = value;
    private float _speed;

    public float Value { get; private set; } = value;

    public readonly bool Arrived => Value == _target;

    public void To(float volume, float seconds)
    {
        _target = volume;
        if (seconds <= 0) Value = volume;
        else _speed = Math.Abs(volume - Value) / seconds;
    }

    public void Advance(float seconds)
    {
        float step = _speed * seconds;
        // The last step lands exactly on the target, so Arrived can test for equality.
        Value = Math.Abs(_target - Value) <= step ? _target : Value + Math.Sign(_target - Value) * step;
    }
}
