/*
 * Reads an XML file into a Plan by walking its elements depth first. Build sends each element to
 * the code for a slot, part, copy or object; parts and copies lead back into Build with a Use, so
 * that the plan ends up as a flat list of objects with parent indexes. What needs the finished
 * tree, such as filling fields by id, waits in later and runs before the final checks. Faults are
 * gathered on the way and thrown together at the end, but malformed XML in the file throws at
 * once.
 */
using System.Collections.Frozen;
using System.Xml;
using System.Xml.Linq;

namespace Brinewake.Engine.Templating;

/// <summary>Turns one file into a plan, or reports all its faults at once.</summary>
sealed partial class Loader
{
    /// <summary>An attribute and where it was written: in the template, a style or a part.</summary>
    sealed record Given(string Name, string Text, XObject At);
    /// <summary>
    /// What a part was given where it is used: its parameters and the elements for its slot. At is the element in the template, which stands for
    /// several parts if one is the outermost element of another.
    /// </summary>
    sealed record Use(Dictionary<string, Given> Parameters, XElement Inside, Use? Outer, XElement At);
    /// <summary>
    /// Index is the place in both nodes and plan.Objects. A parent is added before its children, so
    /// following Parent gives ever smaller indexes, down to -1 above the root.
    /// </summary>
    sealed record Node(ObjectPlan Plan, int Index, XElement At, string? Id)
    {
        /// <summary>
        /// Set has the names of the members filled so far, by which double and missing ones are
        /// noticed.
        /// </summary>
        public readonly List<(ComponentPlan Plan, Kind Kind, HashSet<string> Set)> Components = [];
    }

    /// <summary>
    /// Null means that the element does not ask for a rectangle, so Box needs its empty action to
    /// get one.
    /// </summary>
    static readonly FrozenDictionary<string, Action<Rect>?> shapes = new Dictionary<string, Action<Rect>?>
    {
        ["Object"] = null,
        ["Box"] = _ => { },
        ["Row"] = r => r.Stack = Stack.Row,
        ["Column"] = r => r.Stack = Stack.Column,
        ["Grid"] = r => r.Stack = Stack.Grid,
        ["ScrollRow"] = r => (r.Stack, r.FreeX) = (Stack.Row, true),
        ["ScrollColumn"] = r => (r.Stack, r.FreeY) = (Stack.Column, true),
    }.ToFrozenDictionary();
    static readonly FrozenDictionary<string, string> places =
        new Dictionary<string, string> { ["at"] = "Position", ["turn"] = "Angles", ["scale"] = "Scale", ["active"] = "Active" }.ToFrozenDictionary();

    readonly Content content;
    /// <summary>
    /// The place is kept for sorting, since later steps report faults out of file order.
    /// </summary>
    readonly List<((string, int, int) At, string Text)> faults = [];
    readonly Plan plan = new();
    readonly List<Node> nodes = [];
    readonly List<Action> later = [];
    /// <summary>
    /// The keys of the templates being read at this moment, from the file itself to the innermost
    /// copy. Meeting one again would mean endless recursion.
    /// </summary>
    readonly HashSet<string> inside = [];
    /// <summary>
    /// Indexes of the objects whose id matched a field; CheckNearMisses passes over them.
    /// </summary>
    readonly HashSet<int> filled = [];
    int components;

    Loader(Content content) => this.content = content;

    /// <summary>
    /// Only malformed XML becomes a ContentException; a missing file throws its own exception. Line
    /// and position are at least 1, even if the XML error has 0 for unknown.
    /// </summary>
    public static XElement Parse(string key, string path)
    {
        var name = key + ".xml";
        try
        {
            // Without the line info, faults could not tell where an element or attribute stands.
            var file = XDocument.Load(path, LoadOptions.SetLineInfo);
            // Many files in different folders share their name, so faults name the folder, too.
            file.AddAnnotation(name);
            return file.Root!;
        }
        catch (XmlException bad) { throw new ContentException([ContentException.Line((name, Math.Max(1, bad.LineNumber), Math.Max(1, bad.LinePosition)), bad.Message)]); }
    }

    public static Plan Read(Content content, string key, string path)
    {
        var loader = new Loader(content);
        // The file's own key goes in first, so that a copy of itself is noticed, too.
        loader.inside.Add(key);
        loader.Build(Parse(key, path), null, -1, null);
        // These steps fill required fields, so they must run before CheckRequired. A step must not
        // add another one, as changing the list would break this loop.
        foreach (var step in loader.later) step();
        loader.CheckRequired();
        loader.CheckNearMisses();
        return loader.faults.Count == 0 ? loader.plan : throw new ContentException([.. loader.faults.OrderBy(f => f.At).Select(f => f.Text)]);
    }

    void Fault(XObject at, string what)
    {
        var place = ContentException.PlaceOf(at);
        faults.Add((place, ContentException.Line(place, what)));
    }

    void Build(XElement element, Use? use, int parent, List<Given>? fromUse)
    {
        var name = element.Name.LocalName;
        if (name == "slot")
        {
            // The slot gives way to the elements written where the part is used. They are built
            // with the outer use, because a "{name}" in them means a parameter of the place where
            // they were written. Other elements inside are left to BuildObject.
            foreach (var inside in use?.Inside.Elements().Where(IsObject) ?? []) Build(inside, use!.Outer, parent, null);
            return;
        }
        var given = Attributes(element, use, fromUse);
        // The outermost element of a part stands for the element that used the part, so faults
        // point into the template.
        var at = fromUse == null ? element : use!.At;
        if (content.Parts.TryGetValue(name, out var part)) UsePart(element, part, given, use, parent, at);
        else if (name == "Copy") BuildCopy(element, given, use, parent, at);
        else BuildObject(element, given, use, parent, fromUse, at);
    }

    void BuildCopy(XElement element, List<Given> given, Use? use, int parent, XElement at)
    {
        var of = given.Find(g => g.Name == "of");
        if (of == null) Fault(element, "Copy needs of=\"...\"");
        else if (!content.Has(of.Text)) Fault(of.At, $"No template '{of.Text}'.{Nearest.Hint(of.Text, content.Keys)}");
        else if (!inside.Add(of.Text)) Fault(of.At, $"'{of.Text}' contains itself");
        else
        {
            // A template has no parameters, hence the empty dictionary. The attributes besides
            // "of" override those of its root. Removing the key afterwards allows two copies of
            // one template side by side, while one within itself is a fault.
            Build(content.Source(of.Text), new Use([], element, use, at), parent, [.. given.Where(g => g != of)]);
            inside.Remove(of.Text);
        }
    }

    void BuildObject(XElement element, List<Given> given, Use? use, int parent, List<Given>? fromUse, XElement at)
    {
        var name = element.Name.LocalName;
        var isShape = shapes.TryGetValue(name, out var shape);
        var type = isShape ? null : content.Classes.GetValueOrDefault(name);
        // Engine classes can be elements themselves; those of the game go in "is". A faulty
        // element is left out with all its children.
        if (!isShape && type?.Assembly != typeof(Loader).Assembly)
        {
            Fault(element, type != null ? $"'{name}' is a class of the game: write is=\"{name}\" on a Box, Row, Column or Object"
                : $"No element '{name}'.{Nearest.Hint(name, shapes.Keys.Append("Copy").Concat(content.Parts.Keys).Concat(content.Classes.Keys))}");
            return;
        }

        // A rectangle is inherited: an Object inside a Box gets one, but an Object at the root
        // does not.
        var isRect = shape != null || type != null && type.IsSubclassOf(typeof(Widget)) || parent >= 0 && nodes[parent].Plan.Rect != null;
        var id = given.Find(g => g.Name == "id")?.Text;
        var node = new Node(new ObjectPlan
        {
            Name = id ?? given.Find(g => g.Name == "is")?.Text.Split(' ')[0] ?? name,
            Parent = parent,
            Rect = isRect ? new Rect(null!) : null,
        }, nodes.Count, at, id);
        // Both lists must grow together, before any child is built, for the indexes to agree.
        nodes.Add(node);
        plan.Objects.Add(node.Plan);
        if (shape != null && node.Plan.Rect != null) shape(node.Plan.Rect);
        if (type != null) AddComponent(node, type);
        if (name.StartsWith("Scroll")) AddComponent(node, typeof(Scroll));
        foreach (var one in given.Where(g => g.Name == "is"))
            foreach (var word in one.Text.Split(' ')) AddClass(node, word, one.At);
        // All components are added by now, so SetMember sees the complete list.
        foreach (var one in given.Where(g => g.Name is not ("id" or "is" or "style"))) SetMember(node, one);
        // The field may want a component further down, and the children are not built yet.
        if (id != null) later.Add(() => FillField(node, id, given.Find(g => g.Name == "id")!.At));

        foreach (var child in element.Elements())
            if (IsObject(child)) Build(child, use, node.Index, null);
            else AddRecord(node, child, use);
        // Records written inside the use of a part belong to the part's outermost object. If that
        // part is itself the outermost element of another, the loop goes outwards use by use until
        // it has handled the element in the template. Each record is read with the use around it,
        // where its parameters are known.
        for (var outer = fromUse == null ? null : use; outer != null; outer = outer.Inside == at ? null : outer.Outer)
            foreach (var record in outer.Inside.Elements().Where(e => !IsObject(e))) AddRecord(node, record, outer.Outer);
    }

    /// <summary>
    /// A capital letter marks an object; other elements, except slot, are records of the object
    /// around them.
    /// </summary>
    static bool IsObject(XElement element) => char.IsUpper(element.Name.LocalName[0]) || element.Name.LocalName == "slot";

    void AddClass(Node node, string name, XObject at)
    {
        if (content.Classes.TryGetValue(name, out var type)) AddComponent(node, type);
        else Fault(at, $"No class '{name}'.{Nearest.Hint(name, content.Classes.Keys)}");
    }

    void AddComponent(Node node, Type type)
    {
        // The index counts through the whole plan. Plan.Copy creates components object by object
        // with a count of its own, so an object's components must all be added before its children
        // are built.
        var component = new ComponentPlan(Kind.Of(type), components++);
        node.Plan.Components.Add(component);
        node.Components.Add((component, component.Kind, []));
    }

    /// <summary>
    /// The effective attributes. Each source overrides the one before: the element's own style, named styles, its attributes, those where its part is
    /// used.
    /// </summary>
    List<Given> Attributes(XElement element, Use? use, List<Given>? fromUse)
    {
        var result = new List<Given>();
        // A style given where the part is used replaces the element's own style attribute instead
        // of adding to it.
        var named = fromUse?.Find(g => g.Name == "style")?.At as XAttribute ?? element.Attribute("style");
        if (content.Styles.TryGetValue(element.Name.LocalName, out var usual)) AddAll(usual, null);
        foreach (var name in named?.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [])
            if (content.Styles.TryGetValue(name, out var style)) AddAll(style, null);
            else Fault(named!, $"No style '{name}'.{Nearest.Hint(name, content.Styles.Keys)}");
        AddAll(element, use);
        foreach (var over in fromUse ?? []) Put(over);
        return result;

        void AddAll(XElement from, Use? with)
        {
            // The style it is like comes first, so that its own attributes override that one's.
            if (from.Attribute("like") is { } like && content.Styles.TryGetValue(like.Value, out var basis)) AddAll(basis, null);
            foreach (var attribute in from.Attributes())
                if (attribute.Name.LocalName is not "like" and not "style" && !(from != element && attribute.Name == "name")
                    && Fill(attribute, with) is { } given)
                    Put(given);
        }
        void Put(Given one)
        {
            // Only the last source of a name remains: width="10" from a style and width="20" on
            // the element leave 20.
            result.RemoveAll(g => g.Name == one.Name);
            result.Add(one);
        }
    }

    /// <summary>Replaces "{name}" by the part's parameter. An attribute whose parameter is empty is left out.</summary>
    Given? Fill(XAttribute attribute, Use? use)
    {
        var own = new Given(attribute.Name.LocalName, attribute.Value, attribute);
        if (own.Text is not ['{', .. var name, '}']) return own;
        // The copy takes the attribute's name but keeps the place where the parameter was written,
        // so a fault points there. With title="Shop", text="{title}" becomes text="Shop".
        if (use != null && use.Parameters.TryGetValue(name, out var given)) return given.Text.Length > 0 ? given with { Name = own.Name } : null;
        Fault(attribute, $"The part has no parameter '{name}'.{Nearest.Hint(name, use?.Parameters.Keys ?? Enumerable.Empty<string>())}");
        return null;
    }

    void UsePart(XElement element, XElement part, List<Given> given, Use? outer, int parent, XElement at)
    {
        // The attributes of the part's definition are its parameters with their defaults; "!"
        // marks one that must be given.
        var parameters = part.Attributes().Where(a => a.Name != "name")
            .ToDictionary(a => a.Name.LocalName, a => new Given(a.Name.LocalName, a.Value, a));
        foreach (var (name, _) in parameters.Where(p => p.Value.Text == "!" && !given.Exists(g => g.Name == p.Key)))
            Fault(element, $"{element.Name.LocalName} needs {name}=\"...\"");
        // What is no parameter goes on to the part's outermost element. If Card has only the
        // parameter title, title="Shop" fills it and width="200" overrides the width of that
        // element.
        var rest = new List<Given>();
        foreach (var one in given)
            if (parameters.ContainsKey(one.Name)) parameters[one.Name] = one;
            else rest.Add(one);
        // Attributes leaves the style out, so it is passed on here. It goes last because the first
        // one is taken, and a style from further out is already in the list.
        if (element.Attribute("style") is { } style) rest.Add(new("style", style.Value, style));
        Build(part.Elements().First(), new Use(parameters, element, outer, at), parent, rest);
    }
}
