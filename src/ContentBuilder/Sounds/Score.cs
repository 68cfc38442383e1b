/*
 * Builds the notes of one sound file in the constructor, section by section in the order of the
 * form. A section with chords goes through PlayBars, which fits words into bars, and one without
 * through PlayFreely, which spaces them by a fixed step; both hand single words to Play, which
 * adds to Notes. Length is where the current section starts, so it grows only after all parts of
 * that section are played. Pitch carries over from word to word through near, and held notes
 * through _lastWord.
 */
using System.Text;

namespace ContentBuilder.Sounds;

/// <summary>Turns the words of a recipe into notes, and plays them as people do: never twice the same.</summary>
public sealed class Score
{
    /// <summary>
    /// Index in Notes of the first note of the latest word, from which "-" lengthens everything to
    /// the end of the list.
    /// </summary>
    private int _lastWord;

    public Score(Recipe recipe, int file)
    {
        Name = recipe.Roots.Length == 1 ? recipe.Name : $"{recipe.Name}_{file}";
        // Despite its name, second is beats per second: at tempo 120 it is 2, and a bar of 4 beats
        // lasts 2 seconds.
        double beats = recipe["beats"], second = recipe["tempo"] / 60, swing = recipe["swing"];
        foreach (Section section in recipe.Form)
        {
            var dice = new Dice($"{Name} {Length}");
            List<string[]> chords = Bars(section.Chords);
            double time(double beat) => Length + Swing(beat, swing) / second;
            foreach (Part part in section.Parts)
                try
                {
                    // An instrument whose from is 3 is silent in files 1 and 2.
                    if (part.Instrument["from"] > file) continue;
                    if (chords.Count > 0) PlayBars(part, chords, beats, time, dice);
                    else PlayFreely(part, Pitch.Read(recipe.Roots[file - 1], 72), dice);
                }
                catch (FormatException e)
                {
                    throw new RecipeFault(part.Line, e.Message);
                }
            Length += chords.Count * beats / second;
        }
    }

    public string Name { get; }
    public List<Note> Notes { get; } = [];

    /// <summary>Of all bars in seconds; 0 for an effect.</summary>
    public double Length { get; }

    /// <summary>All that is played, as a text: two scores that read the same sound the same.</summary>
    public override string ToString()
    {
        var text = new StringBuilder(Name).Append(' ').Append(Length).AppendLine();
        foreach (var notes in Notes.GroupBy(n => n.Instrument))
        {
            text.Append(notes.Key).AppendLine();
            foreach (Note n in notes)
                text.Append(n.Start).Append(' ').Append(n.Length).Append(' ').Append(n.Pitch).Append(' ')
                    .Append(n.Strength).AppendLine();
        }
        return text.ToString();
    }

    /// <summary>Effects: every word takes <c>step</c> seconds, and the harmony is always C D E G A.</summary>
    private void PlayFreely(Part part, int root, Dice dice)
    {
        double near = root, step = part.Instrument["step"], start = part.Instrument["at"];
        // Keeps a leading "-" from lengthening the last notes of the part before.
        _lastWord = Notes.Count;
        for (int n = 0; n < part.Words.Count; n++)
            Play(part.Instrument, part.Words[n], Pitch.Five, root, ref near,
                start + n * step + (n == 0 ? 0 : dice.Stray(.004)), step, 1, dice);
    }

    /// <summary>
    /// Music: the words between two bar lines share the bar evenly. A part with fewer bars than its section starts again.
    /// </summary>
    private void PlayBars(Part part, List<string[]> chords, double beats, Func<double, double> time, Dice dice)
    {
        List<string[]> bars = Bars(part.Words);
        // Four bars fit a section of eight and play twice; three would be cut off in mid-phrase,
        // and are refused.
        if (bars.Count == 0 || chords.Count % bars.Count != 0)
            throw new FormatException($"{part.Instrument.Name} has {bars.Count} bars, its section has {chords.Count}");
        double near = Pitch.Read(part.Instrument.Text("note"), 72);
        int low = Pitch.Read(part.Instrument.Text("low"), 60);
        _lastWord = Notes.Count;
        for (int bar = 0; bar < chords.Count; bar++)
        {
            string[] words = bars[bar % bars.Count];
            for (int n = 0; n < words.Length; n++)
            {
                double beat = beats * n / words.Length;
                double start = time(bar * beats + beat), end = time(bar * beats + beats * (n + 1) / words.Length);
                // With 4 beats and 8 words, word 0 gets 1, word 2 falls on beat 1 and gets .93,
                // word 3 on beat 1.5 and gets .84.
                double accent = n == 0 ? 1 : beat % 1 < .01 ? .93 : beat % .5 < .01 ? .84 : .78;
                // Over each four bars the strength rises from .94 to 1.04 at the start of the
                // third, then sinks again.
                double swell = .94 + .1 * Math.Sin(Math.PI * (bar % 4 + beat / beats) / 4);
                // Chords share the bar's words, rounded down: with two chords, words 0 and 1 of
                // four take the first, 2 and 3 the second.
                int[] chord = Pitch.Chord(chords[bar][n * chords[bar].Length / words.Length]);
                Play(part.Instrument, words[n], chord, low, ref near,
                    Math.Max(0, start + dice.Stray(.007)), end - start, accent * swell, dice);
            }
        }
    }

    private void Play(Instrument i, string word, int[] chord, int low, ref double near,
        double start, double length, double accent, Dice dice)
    {
        // "-" leaves _lastWord alone, so several in a row keep lengthening the same notes. A rest
        // "." moves it to the end of the list, so a "-" after it lengthens nothing.
        if (word == "-")
            for (int k = _lastWord; k < Notes.Count; k++)
                Notes[k] = Notes[k] with { Length = Notes[k].Length + length };
        else
            _lastWord = Notes.Count;
        if (word is "-" or ".") return;

        double strength = i["vel"] * accent * (word[^1] == '!' ? 1.25 : word[^1] == '?' ? .7 : 1), cloud = i["cloud"];
        foreach (string name in word.TrimEnd('!', '?').Split('+'))
        {
            // In "1+3" each name is a note of its own. A letter without octave follows the note
            // before it: F after C5 (72) becomes 77, not 65.
            near = name == "x" ? Pitch.Read(i.Text("note"), 72)
                : int.TryParse(name, out int degree) ? Pitch.Degree(chord, low, degree)
                : Pitch.Read(name, near);
            for (int grain = 0; grain < cloud; grain++)
            {
                // Each grain gets its own slice of the cloud, and the power crowds them towards
                // the start: grain 2 of 4, with a Next of .5, lands at .625 to the power 1.4,
                // about .52.
                double place = cloud == 1 ? 0 : Math.Pow((grain + dice.Next()) / cloud, 1.4);
                double weak = cloud == 1 ? 1 : (1 - .6 * place) * (.5 + .5 * dice.Next());
                double pitch = cloud == 1 || i["spread"] == 0 ? near
                    : Pitch.Degree(Pitch.Five, (int)(near + dice.Noise() * i["spread"]), 1);
                Notes.Add(new Note(i, start + place * i["over"], length, pitch + dice.Stray(i["tune"] / 100),
                    Math.Min(1, strength * weak * (1 + dice.Stray(.08)))));
            }
            start += i["strum"];
        }
    }

    /// <summary>The second half of every beat comes later than written when swing is above .5.</summary>
    private static double Swing(double beat, double swing)
    {
        // With swing .6, beat 1.5 moves to 1.6 and 1.75 to 1.8. Whole beats stay put, so bars keep
        // their length.
        double whole = Math.Floor(beat), part = beat - whole;
        return part < .5 ? whole + part * 2 * swing : whole + swing + (part - .5) * 2 * (1 - swing);
    }

    /// <summary>
    /// Empty bars vanish, so a bar line at either end or a doubled one does no harm, but a silent
    /// bar must be written as ".".
    /// </summary>
    private static List<string[]> Bars(IEnumerable<string> words) =>
        [.. string.Join(' ', words).Split('|')
            .Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Where(bar => bar.Length > 0)];
}
