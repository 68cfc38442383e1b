/*
 * Builds a tree of sleeping nodes with components from a layout file. Read loads the XML and calls
 * Build for each top element; Build makes the node, applies its attributes and returns through
 * AddChild to itself for the children. What can only be resolved when all nodes exist waits in
 * _later until the tree is done. A fault goes to the callback and reading goes on without the
 * faulty piece. Take a new reader for each file, as Template.Open does, because Read leaves its
 * lists filled.
 */
using System.Xml;
using System.Xml.Linq;

namespace Host;

/// <summary>Makes sleeping nodes of a layout file, and tells every fault with its line.</summary>
public sealed partial class LayoutReader(string file, Action<int, string> fault)
{
    /// <summary>A top node, and the surviving node below which a scene wants it.</summary>
    public readonly record struct Top(Node Node, string? Under);

    private readonly Dictionary<string, Node> _names = [];
    private readonly List<Action> _later = [];
    /// <summary>
    /// Holds only components named by a class attribute, with the element to blame; those that come
    /// with the kind of element are not checked by CheckFilled.
    /// </summary>
    private readonly List<(Component, XElement)> _made = [];

    /// <summary>Where the components of the game are found by name.</summary>
    public static Dictionary<string, Type> Classes { get; } = [];

    /// <summary>The elements of a layout and the components that they stand for.</summary>
    public static Dictionary<string, Type[]> Elements { get; } = new()
    {
        ["Node"] = [],
        ["Window"] = [],
        ["Camera"] = [typeof(Camera)],
        ["Canvas"] = [typeof(Canvas)],
        ["Picture"] = [typeof(Picture)],
        ["Label"] = [typeof(Label)],
        ["Button"] = [typeof(Picture), typeof(Button), typeof(PressScale)],
        ["Toggle"] = [typeof(Picture), typeof(Toggle), typeof(PressScale)],
        ["ToggleGroup"] = [typeof(ToggleGroup)],
        ["ProgressBar"] = [typeof(Picture), typeof(ProgressBar)],
        ["LayoutGroup"] = [typeof(LayoutGroup)],
        ["ScrollView"] = [typeof(ScrollView)],
        ["TextField"] = [typeof(Picture), typeof(TextField)],
        ["DropDown"] = [typeof(Picture), typeof(DropDown)],
        ["Mask"] = [typeof(Mask)],
        ["Frost"] = [typeof(Frost)],
        ["Sprite"] = [typeof(Sprite)],
        ["Area"] = [typeof(Area)],
        ["Figure"] = [typeof(Figure)],
        ["FigurePicture"] = [typeof(FigurePicture)],
        ["Effect"] = [typeof(Effect)],
    };

    /// <summary>
    /// Makes every component class of an assembly known to layouts. Those that were read without them are read anew.
    /// </summary>
    public static void Learn(System.Reflection.Assembly assembly)
    {
        // Compared by count, so learning the same assembly twice keeps the cached templates. New
        // names drop them, since a template read earlier may have lost components that were
        // unknown then.
        int known = Classes.Count;
        foreach (Type type in assembly.GetTypes())
            if (!type.IsAbstract && type.IsSubclassOf(typeof(Component))) Classes[type.Name] = type;
        if (Classes.Count > known) Template.Forget();
    }

    /// <summary>Also tells fields that a class needs and nothing here fills.</summary>
    public bool Thorough { get; init; }

    /// <summary>The top nodes of the file; what is faulty is left out.</summary>
    public List<Top> Read()
    {
        XElement root;
        // Without SetLineInfo the elements would carry no lines and Fault could only tell 0. Only
        // broken XML is caught here; a file that can't be opened raises to the caller.
        try { root = XDocument.Load(file, LoadOptions.SetLineInfo).Root!; }
        catch (XmlException e)
        {
            fault(e.LineNumber, e.Message);
            return [];
        }
        string name = Path.GetFileNameWithoutExtension(file);
        List<Top> tops = [];
        // A Scene is a mere wrapper whose children each become a top node. Any other root is
        // itself the only top and is named after the file, so UIPause.xml gives UIPause.
        foreach (XElement element in root.Name == "Scene" ? root.Elements() : [root])
            if (Build(element, null, element == root ? name : "") is { } node)
                tops.Add(new Top(node, element.Attribute("under")?.Value));
        // Runs after all tops are built, so that references may point forward or into another top.
        // An action must not queue another one, because changing the list during this loop raises
        // an exception.
        foreach (Action finish in _later) finish();
        if (Thorough) foreach ((Component component, XElement element) in _made) CheckFilled(component, element);
        return tops;
    }

    private Node? Build(XElement element, Node? parent, string name)
    {
        // Comes first so that the class, bind and children read below include those taken over
        // from a style.
        element = LayoutStyles.Apply(element, Fault);
        string kind = element.Name.LocalName;
        Node node;
        if (kind is "Use")
        {
            string path = element.Attribute("template")?.Value ?? "";
            // Exists is asked because it writes no log line; the fault here tells the place
            // instead. After it Find can't give null.
            if (!Template.Exists(path)) { Fault(element, $"there is no template {path}"); return null; }
            // The copy is named after the last part of the path: "Prefabs/UI/UIPause" gives
            // "UIPause", and a path without a slash is taken whole, as -1 + 1 is 0.
            node = Template.Find(path)!.Node.Copy(Sleeping(parent), path[(path.LastIndexOf('/') + 1)..]);
        }
        else if (Elements.TryGetValue(kind, out Type[]? components))
        {
            // Only a root that is no Scene comes with a name; other nodes start with the name of
            // their element.
            node = new Node(name == "" ? kind : name, parent, asleep: true);
            // A rect is passed down: a plain Node below a Window gets one, while a plain Node at
            // the top of a scene gets none.
            if (parent?.Rect is not null || kind is "Window" or "Canvas" or "LayoutGroup" or "Mask"
                || components.Any(type => type.IsAssignableTo(typeof(Graphic))))
                node.AddRect();
            foreach (Type type in components) node.Add(LayoutMembers.Of(type).Make());
        }
        else { Fault(element, $"there is no element {kind}"); return null; }

        // Applies to copies of templates too, so a Use can add components to what it copies. An
        // unknown word is told and skipped; the node stays.
        foreach (string word in (element.Attribute("class")?.Value ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (Classes.TryGetValue(word, out Type? type)) _made.Add((node.Add(LayoutMembers.Of(type).Make()), element));
            else Fault(element, $"there is no component {word}");

        foreach (XAttribute attribute in element.Attributes()) Set(node, attribute);
        if (element.Attribute("bind") is { } bind) Bind(node, node.Parent, bind);
        // The first node with a name keeps it. A parent is entered before its children, so it wins
        // over a child of the same name.
        _names.TryAdd(node.Name, node);
        foreach (XElement child in element.Elements()) AddChild(child, node);
        return node;
    }

    private void CheckFilled(Component component, XElement element)
    {
        foreach (LayoutMembers.Member member in LayoutMembers.Of(component.GetType()).All)
            if (member.Needed && member.Get(component) is null)
                Fault(element, $"nothing fills {component.GetType().Name}.{member.Name}");
    }

    private void AddChild(XElement element, Node node)
    {
        switch (element.Name.LocalName)
        {
            case "Tween":
                AddTween(element, node);
                break;
            case "Clip":
                AddClip(element, node);
                break;
            case "Template":
                // Only the first child becomes the template; further ones are ignored.
                if (element.Elements().FirstOrDefault() is not { } only) { Fault(element, "an empty template"); break; }
                // Hangs below no parent: it is only copied. Its own references may still point into the window.
                if (Build(only, Sleeping(null), "") is { } template && element.Attribute("bind") is { } bind)
                    Bind(template, node, bind);
                break;
            default:
                Build(element, node, "");
                break;
        }
    }

    private void AddTween(XElement element, Node node)
    {
        string kind = element.Attribute("of")?.Value ?? "";
        // The attribute "of" picks the kind of tween, so it is read before the loop, which skips
        // it. An unknown kind adds nothing to the node.
        if (WindowTween.Make(kind) is not { } tween) { Fault(element, $"a tween of {kind}?"); return; }
        node.Add(tween);
        foreach (XAttribute attribute in element.Attributes())
        {
            string name = attribute.Name.LocalName;
            if (name == "bind") Bind(node, node, attribute, tween);
            else if (name != "of" && !SetMember(tween, name, attribute)) Fault(attribute, $"a tween has no {name}");
        }
    }

    private static Node Sleeping(Node? parent) => parent ?? new Node("", null, asleep: true);

    private void Fault(XObject where, string message)
    {
        // What came with a style has no line here: that of the element with the style tells where.
        XObject? place = where;
        while (place is not null && !((IXmlLineInfo)place).HasLineInfo()) place = place.Parent;
        // The line is 0 when neither the object nor anything above it has one.
        fault(((IXmlLineInfo?)place)?.LineNumber ?? 0, place == where ? message : $"in styles.xml, {message}");
    }
}
