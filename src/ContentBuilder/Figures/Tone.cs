/*
 * Makes a colour darker or lighter by steps and gives it back as text. Step reads it into
 * lightness, chroma and hue, sends it to Shade or Light by the sign of the step, and ToString
 * turns the result into bytes again. Both move the hue through Drift, which limits how far it may
 * go. Colours come as # with three or six hex digits and leave with six, even for step 0. Nothing
 * is stored between calls, so figures read in parallel can use it together.
 */
using System.Globalization;

namespace ContentBuilder.Figures;

/// <summary>Lighter and darker tones of a colour, as a painter mixes them: shade drifts to violet, light to yellow.</summary>
public static class Tone
{
    private const double Violet = 310, Rose = 355, Yellow = 95;

    /// <summary>The colour some steps away: -3 outline, -2 deep shade, -1 shade, 1 light, 2 highlight.</summary>
    public static string Step(string colour, double step)
    {
        Lch tone = Lch.Of(colour);
        // Shade gets 1 for step -3 and Light gets 1 for step 2. From -3 down the tone counts as an
        // outline.
        return (step < 0 ? Shade(tone, -step / 3, step <= -3) : step > 0 ? Light(tone, step / 2) : tone).ToString();
    }

    private static Lch Shade(Lch tone, double amount, bool outline)
    {
        var (l, c, h) = tone;
        // 1 at hue 88, falling to 0 at 58 and 118.
        double nearYellow = Math.Max(0, 1 - Math.Abs(h - 88) / 30);
        // 1 up to a chroma of .02, 0 from .05 on, and .5 at .035.
        double pale = Math.Clamp((.05 - c) / .03, 0, 1);
        // Yellow may drift furthest: at hue 88, chroma .1 and step -1.5 the limit is (24 + 26) *
        // .5 = 25 degrees, which leads to 63.
        double hue = Drift(h, Violet, ((outline ? 12 : 24) + 26 * nearYellow) * amount * (1 - pale));
        hue = Drift(hue, Rose, 110 * pale * Math.Min(1, amount * 2));   // white and cream shade to rose, not to grey
        // Hues read from a colour run from -180 to 180, so -10 has to become 350 before the range
        // is tested.
        double full = (h + 360) % 360;
        if (full is > 30 and < 120 && pale < .3) hue = Math.Max(hue, Math.Min(full, 41));   // browns stay brown

        // Shade gains chroma, greyish colours more than strong ones: .1 at amount .5 rises to
        // about .124.
        c += (.055 - c * .12) * Math.Min(1, amount * 1.6) * (c < .05 ? 1.35 : .7);
        l = l * (1 - .56 * amount) - (l > .85 ? .07 * amount : 0);
        // The limits keep outlines visible yet dark: black is raised to a lightness of .33, and
        // white ends near .43.
        return outline ? new Lch(Math.Clamp(l * 1.16, .33, .5), Math.Clamp(c, .09, .15), hue) : new Lch(l, c, hue);
    }

    /// <summary>
    /// Amount 1 goes 62% of the way to white, so a lightness of .5 becomes .81.
    /// </summary>
    private static Lch Light(Lch tone, double amount) => new(
        tone.Lightness + (1 - tone.Lightness) * .62 * amount,
        tone.Chroma * (1 - .38 * amount),
        Drift(tone.Hue, Yellow, 16 * amount));

    private static double Drift(double hue, double target, double most)
    {
        // The shorter way round the circle, from -180 to 180: from 350 to 95 it is 105, not -255.
        // The sum may pass 360, which does not matter to the sine and cosine in ToString.
        double way = ((target - hue) % 360 + 540) % 360 - 180;
        return hue + Math.Clamp(way, -most, most);
    }

    /// <summary>A colour by lightness, chroma and hue, in the space in which equal steps look equal (OKLCH).</summary>
    private readonly record struct Lch(double Lightness, double Chroma, double Hue)
    {
        public static Lch Of(string colour)
        {
            string hex = colour.Length == 4 ? $"{colour[1]}{colour[1]}{colour[2]}{colour[2]}{colour[3]}{colour[3]}" : colour[1..];
            double r = Channel(0), g = Channel(2), b = Channel(4);
            double l = Math.Cbrt(.4122214708 * r + .5363325363 * g + .0514459929 * b);
            double m = Math.Cbrt(.2119034982 * r + .6806995451 * g + .1073969566 * b);
            double s = Math.Cbrt(.0883024619 * r + .2817188376 * g + .6299787005 * b);
            double x = 1.9779984951 * l - 2.428592205 * m + .4505937099 * s;
            double y = .0259040371 * l + .7827717662 * m - .808675766 * s;
            double lightness = .2104542553 * l + .793617785 * m - .0040720468 * s;
            return new Lch(lightness, Math.Sqrt(x * x + y * y), Math.Atan2(y, x) * 180 / Math.PI);

            double Channel(int at)
            {
                // Undoes the sRGB curve, because the sums in Of need linear light; Byte applies
                // the curve again.
                double v = int.Parse(hex.AsSpan(at, 2), NumberStyles.HexNumber) / 255.0;
                return v <= .04045 ? v / 12.92 : Math.Pow((v + .055) / 1.055, 2.4);
            }
        }

        /// <summary>As #rrggbb; what a screen cannot show loses chroma until it can.</summary>
        public override string ToString()
        {
            // Each round takes 4% off the chroma while lightness and hue stay. It surely ends,
            // since a chroma of .004 or less is accepted even if it is still outside.
            for (double chroma = Chroma; ; chroma *= .96)
            {
                double x = chroma * Math.Cos(Hue * Math.PI / 180), y = chroma * Math.Sin(Hue * Math.PI / 180);
                double l = Math.Pow(Lightness + .3963377774 * x + .2158037573 * y, 3);
                double m = Math.Pow(Lightness - .1055613458 * x - .0638541728 * y, 3);
                double s = Math.Pow(Lightness - .0894841775 * x - 1.291485548 * y, 3);
                double r = 4.0767416621 * l - 3.3077115913 * m + .2309699292 * s;
                double g = -1.2684380046 * l + 2.6097574011 * m - .3413193965 * s;
                double b = -.0041960863 * l - .7034186147 * m + 1.707614701 * s;
                bool outside = Math.Min(r, Math.Min(g, b)) < -.0005 || Math.Max(r, Math.Max(g, b)) > 1.0005;
                if (!outside || chroma <= .004) return $"#{Byte(r):x2}{Byte(g):x2}{Byte(b):x2}";
            }
        }

        private static int Byte(double v)
        {
            // Catches the small overshoot that the test in ToString lets through.
            v = Math.Clamp(v, 0, 1);
            v = v <= .0031308 ? v * 12.92 : 1.055 * Math.Pow(v, 1 / 2.4) - .055;
            return (int)Math.Round(v * 255);
        }
    }
}
