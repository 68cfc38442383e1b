namespace ContentBuilder.Sounds;

/// <summary>The numbers that all sound is made of: 44,100 samples a second, loudness in decibel.</summary>
public static class Sample
{
    public const int Rate = 44100;

    public static double Gain(double decibel) => Math.Pow(10, decibel / 20);
    public static double Decibel(double gain) => 20 * Math.Log10(gain);
}
