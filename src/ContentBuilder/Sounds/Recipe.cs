/*
 * Reads a recipe line by line into settings, instruments and sections, from which Score makes
 * notes. The constructor hands the words of a line to Read, and Open decides which section the
 * following lines go to. Order counts: an instrument, or a section to copy, must be known before
 * the line that uses it, whereas the form is looked up only when Form is enumerated. A
 * FormatException ends the reading as a RecipeFault that bears the line's number.
 */
namespace ContentBuilder.Sounds;

/// <summary>A recipe as it was written. Its file's name is the sound's name.</summary>
public sealed class Recipe
{
    private static readonly string[] Numbers = ["loud", "tail", "tempo", "beats", "swing"];

    /// <summary>
    /// The keys are also the words that Read takes as settings. The empty form names the unnamed
    /// section below, so a recipe without "[...]" lines plays what stands in it.
    /// </summary>
    private readonly Dictionary<string, string[]> _settings = new()
    {
        ["loud"] = ["-18"],
        ["files"] = ["C5"],
        ["tail"] = [".7"],
        ["form"] = [""],
        ["tempo"] = ["100"],
        ["beats"] = ["4"],
        ["swing"] = [".5"],
        ["loop"] = ["yes"],
    };
    private readonly Dictionary<string, int> _lines = [];
    private readonly Dictionary<string, Section> _sections = new() { [""] = new([]) };
    /// <summary>
    /// A copy of the band: what a recipe defines must not reach the others that are given the same
    /// band.
    /// </summary>
    private readonly Dictionary<string, Instrument> _instruments;
    private Section _section;

    public Recipe(string file, IReadOnlyDictionary<string, Instrument> band)
    {
        (File, Name) = (file, Path.GetFileNameWithoutExtension(file));
        (_instruments, _section) = (new(band), _sections[""]);
        int number = 0;
        foreach (string line in System.IO.File.ReadLines(file))
        {
            // Counted before blank lines and remarks are skipped, or faults would point to the
            // wrong line.
            number++;
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            try
            {
                Read(words, number);
            }
            catch (FormatException e)
            {
                throw new RecipeFault(number, e.Message);
            }
        }
    }

    public string File { get; }
    public string Name { get; }
    public IReadOnlyDictionary<string, Instrument> Instruments => _instruments;
    /// <summary>
    /// "form A B A" gives the same Section object twice. The lookup waits until enumeration, so the
    /// form may stand above the sections it names.
    /// </summary>
    public IEnumerable<Section> Form => _settings["form"].Select(name => _sections.TryGetValue(name, out Section? section)
        ? section : throw new RecipeFault(LineOf("form"), $"there is no section [{name}]"));
    public bool Loops => _settings["loop"][0] == "yes";

    /// <summary>The root note of each file that this recipe makes: "files 3" makes three alike.</summary>
    public string[] Roots => int.TryParse(_settings["files"][0], out int count)
        ? [.. Enumerable.Repeat("C5", count)] : _settings["files"];

    public double this[string setting] => Instrument.Number(_settings[setting][0]);

    /// <summary>The line that gives a setting, or the first one.</summary>
    public int LineOf(string setting) => _lines.GetValueOrDefault(setting, 1);

    private void Read(string[] words, int line)
    {
        // The colon must be a word of its own. In "flute a b : 1 2" it is word 3: a and b go to
        // With, 1 and 2 are played.
        int colon = Array.IndexOf(words, ":");
        if (words[0][0] == '[')
            Open(string.Join(' ', words).Trim('[', ']').Split(' '));
        else if (colon == 0 && _section.Parts.Count > 0)
            _section.Parts[^1].Words.AddRange(["|", .. words[1..]]);
        else if (colon > 0)
        {
            // Only inherited parts give way, so two lines for one instrument within a section both
            // play.
            _section.Parts.RemoveAll(p => p.Inherited && p.Instrument.Name == words[0]);
            _section.Parts.Add(new Part(Find(words[0]).With(words[0], words[1..colon]), [.. words[(colon + 1)..]], line));
        }
        else if (words.Length > 2 && words[1] == "=")
            _instruments[words[0]] = Find(words[2]).With(words[0], words[3..]);
        else if (words[0] == "chords")
        {
            // The result is dropped: reading the chords here ties a fault to this line, where
            // Score would blame the line of a part.
            foreach (string chord in words[1..].Where(word => word != "|")) Pitch.Chord(chord);
            _section.Chords = words[1..];
        }
        else if (_settings.ContainsKey(words[0]) && words.Length > 1)
        {
            if (Numbers.Contains(words[0])) Instrument.Number(words[1]);
            if (words[0] == "files" && int.TryParse(words[1], out int count) && count < 1)
                throw new FormatException($"'{count}' files are none");
            (_settings[words[0]], _lines[words[0]]) = (words[1..], line);
        }
        else
            throw new FormatException($"'{words[0]}' says nothing here");
    }

    /// <summary>"[B A]" begins section B with everything that A has.</summary>
    private void Open(string[] names)
    {
        // Looked up before the new section is stored, so "[A A]" builds on the old A, while a
        // second "[A]" starts empty and replaces it.
        Section like = names.Length < 2 ? new([]) : _sections.TryGetValue(names[1], out Section? section)
            ? section : throw new FormatException($"there is no section [{names[1]}]");
        _section = _sections[names[0]] = new(like.Parts.Select(p => p with { Inherited = true })) { Chords = like.Chords };
    }

    private Instrument Find(string name) =>
        _instruments.TryGetValue(name, out Instrument? known) ? known
            : Instrument.Sources.Contains(name) ? new Instrument(name, name, [])
            : throw new FormatException($"there is no instrument '{name}'");
}
