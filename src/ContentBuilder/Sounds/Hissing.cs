/*
 * Turns the note's envelope into its sound in place, multiplying each value by filtered noise, a
 * wandering gust and the note's strength.
 */
namespace ContentBuilder.Sounds;

/// <summary>Air, water, leaves, shakers: noise in a band that moves.</summary>
public static class Hissing
{
    public static double[] Play(Note note, Dice dice)
    {
        Instrument i = note.Instrument;
        var filter = new BandFilter(i["width"]);
        double[] sound = Envelope.Of(note), octaves = [.. i.Curve("band").Select(Math.Log2)];
        // Pitch 84 shifts the band up one octave, 72 not at all.
        double shift = (note.Pitch - 72) / 12, flutter = i["flutter"], loud = Math.Pow(note.Strength, 1.4);
        double gust = 1, aim = 1;
        for (int n = 0; n < sound.Length; n++)
        {
            if (n % 64 == 0)
            {
                filter.Tune(Math.Pow(2, Instrument.At(octaves, n / (note.Length * Sample.Rate)) + shift));
                if (dice.Next() < .08) aim = 1 - flutter * dice.Next();
            }
            // Closes .4% of the gap per sample, so a new aim makes no sudden jump.
            gust += (aim - gust) * .004;
            sound[n] *= filter.Next(dice.Noise()) * gust * loud;
        }
        return sound;
    }
}
