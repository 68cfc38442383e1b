namespace ContentBuilder.Sounds;

/// <summary>One note to play: seconds, semitones, strength 0 to 1.</summary>
public readonly record struct Note(Instrument Instrument, double Start, double Length, double Pitch, double Strength)
{
    public double[] Play(Dice dice) => Instrument.Source switch
    {
        "noise" => Hissing.Play(this, dice),
        "blown" or "sung" => Singing.Play(this, dice),
        _ => Ringing.Play(this, dice),
    };
}
