/*
 * Draws a soft element, a closed outline in one colour, as a stack of SVG layers that look lit
 * from the upper left. Soft reads the attributes, has Define write a clip path and two gradients
 * under a new id, and appends the layers in painting order. Markings, rims and highlight lie in a
 * group clipped to the outline, so they may spill over it. Shine searches the outline for the
 * place of the highlight and has Outline make brush strokes there.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace ContentBuilder.Figures;

public sealed partial class Plump
{
    /// <summary>
    /// Numbers the shapes of one drawing, so that a soft marking inside a soft shape gets gradients
    /// and a clip path of its own.
    /// </summary>
    private int _shapes;

    // The lit shape: gradient, markings, shade at the lower right, bounce light on its rim, light at the upper left, outline.
    private void Soft(XElement element, SKMatrix matrix, SKMatrix lit)
    {
        string colour = Attribute(element, "c") ?? throw new FormatException("soft needs a colour c");
        string points = Attribute(element, "p") ?? throw new FormatException("soft needs points p");
        // The matrix moves the points themselves instead of becoming a transform. Box and
        // gradients are thus measured after any mirroring, and the light stays at the upper left
        // on a mirrored part too.
        string outline = Outline.Path(Outline.Parse(points, Axis(element)), true, matrix);
        using SKPath path = SKPath.ParseSvgPathData(outline);
        SKRect box = path.TightBounds;
        // Rims and highlight grow with this mean of the sides: a box of 100 by 64 gives 80, so the
        // first rim moves by -6.4 and -8.4 and is blurred by 4.8.
        double size = Math.Sqrt(box.Width * box.Height);
        // The element's own w comes first, then the figure's, then 5; a width of 0 leaves the
        // outline out.
        double width = Number(element, "w", colours.TryGetValue("w", out string? usual) ? Outline.Number(usual) : 5);
        double depth = Number(element, "depth", 1), gloss = Number(element, "gloss", 1), shine = Number(element, "shine", 1);
        string line = Attribute(element, "line") ?? Tone.Step(colour, -3);
        string id = $"s{++_shapes}";

        Define(id, outline, box, colour, line, depth);
        _body.Append($"<path d=\"{outline}\" fill=\"url(#{id}g)\"/><g clip-path=\"url(#{id})\">");
        foreach (XElement marking in element.Elements()) Add(marking, matrix, lit);
        // Moving the outside up and left lets it cover the lower right edge from within; the
        // positive shift of the third rim does the same at the upper left.
        Rim(-.08, -.105, .06, Tone.Step(colour, -1.6), .6 * depth);      // shade that follows the silhouette
        Rim(-.012, -.018, .016, Tone.Step(colour, 1.1), .6 * depth);     // light thrown back from the ground
        Rim(.03, .035, .028, Tone.Step(colour, 1.7), .6 * gloss);        // soft light of the sky
        // Small shapes get no highlight. Its width is a twentieth of the size and stops growing at
        // 8, reached at size 160.
        if (shine > 0 && size > 24) Shine(path, box, Math.Min(8, size * .05), shine);
        _body.Append("</g>");
        // Drawn after the clipped group is closed, or the outer half of the line would be cut off.
        if (width > 0)
            _body.Append($"<path d=\"{outline}\" fill=\"none\" stroke=\"url(#{id}l)\" stroke-width=\"{Text(width)}\" " +
                "stroke-linejoin=\"round\"/>");

        // Everything outside the shape, moved a little and blurred: what falls inside is a soft rim.
        void Rim(double dx, double dy, double blur, string tone, double opacity) => _body.Append(
            $"<path d=\"M{Text(box.Left - 200)} {Text(box.Top - 200)}H{Text(box.Right + 200)}V{Text(box.Bottom + 200)}" +
            $"H{Text(box.Left - 200)}Z{outline}\" fill-rule=\"evenodd\" " +
            $"transform=\"translate({Text(dx * size)} {Text(dy * size)})\" " +
            $"fill=\"{tone}\" opacity=\"{Text(opacity)}\"{Blur(Math.Round(blur * size, 1))}/>");
    }

    /// <summary>
    /// The radial gradient is a unit circle stretched to an ellipse: for a box of 100 by 64 at the
    /// origin its centre is 36, 16.64 and its radii are 86 and 57.6. With depth 0 the edge keeps
    /// the base colour.
    /// </summary>
    private void Define(string id, string outline, SKRect box, string colour, string line, double depth) => _definitions.Append(
        $"<clipPath id=\"{id}\"><path d=\"{outline}\"/></clipPath>" +
        $"<radialGradient id=\"{id}g\" gradientUnits=\"userSpaceOnUse\" cx=\"0\" cy=\"0\" r=\"1\" gradientTransform=\"" +
        $"translate({Text(box.Left + box.Width * .36)} {Text(box.Top + box.Height * .26)}) " +
        $"scale({Text(box.Width * .86)} {Text(box.Height * .9)})\">" +
        $"<stop offset=\"0\" stop-color=\"{Tone.Step(colour, 1)}\"/><stop offset=\".44\" stop-color=\"{colour}\"/>" +
        $"<stop offset=\"1\" stop-color=\"{Tone.Step(colour, -.85 * depth)}\"/></radialGradient>" +
        $"<linearGradient id=\"{id}l\" gradientUnits=\"userSpaceOnUse\" x1=\"{Text(box.Left)}\" y1=\"{Text(box.Top)}\" " +
        $"x2=\"{Text(box.Left + box.Width * .7)}\" y2=\"{Text(box.Bottom)}\">" +
        $"<stop offset=\"0\" stop-color=\"{Tone.Step(line, .45)}\"/><stop offset=\".6\" stop-color=\"{line}\"/>" +
        "</linearGradient>");

    // The crisp highlight: a short brush stroke inside the upper left edge, and a dot after it.
    private void Shine(SKPath path, SKRect box, double width, double opacity)
    {
        using var measure = new SKPathMeasure(path, false, 4);
        float length = measure.Length, start = 0, most = float.MinValue;
        for (float at = 0; at < length; at += length / 200)
        {
            measure.GetPosition(at, out SKPoint p);
            // Height weighs more than side: the top edge of the box adds .5, the left edge only
            // .375.
            float upperLeft = (box.MidX - p.X) / box.Width * .75f + (box.MidY - p.Y) / box.Height;
            if (upperLeft > most) (most, start) = (upperLeft, at);
        }
        Stroke(Outline.Brush(Along(-.05, .035), width, .5), .5 * opacity);
        Stroke(Outline.Brush(Along(.056, .066), width * .9, .9), .45 * opacity);

        void Stroke(string brush, double strength) =>
            _body.Append($"<path d=\"{brush}\" fill=\"#ffffff\" opacity=\"{Text(strength)}\"/>");

        List<Knot> Along(double from, double to)
        {
            List<Knot> knots = [];
            for (int i = 0; i <= 4; i++)
            {
                double at = start + (from + (to - from) * i / 4) * length;
                // The double remainder wraps round the closed outline, also backwards: with length
                // 400 and start 10, a share of -.05 gives -10 and so 390.
                measure.GetPosition((float)((at % length + length) % length), out SKPoint p);
                // Pulled towards the middle of the box, to lie inside the edge: a point 50 away
                // from it ends up 42 away.
                knots.Add(new Knot(box.MidX + (p.X - box.MidX) * .84, box.MidY + (p.Y - box.MidY) * .84, false));
            }
            return knots;
        }
    }
}
