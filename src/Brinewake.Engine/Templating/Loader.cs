using System.Collections.Frozen;
using System.Globalization;
using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Brinewake.Engine.Templating;

/// <summary>Turns one file into a plan, or reports all its faults at once.</summary>
sealed class Loader
{
    /// <summary>An attribute with the place it was written at, be that the file, a style or a part.</summary>
    sealed record Given(string Name, string Text, XObject At);
    /// <summary>What a part was given where it is used: its parameters and the elements for its slot.</summary>
    sealed record Use(Dictionary<string, string> Parameters, XElement Inside, Use? Outer);
    sealed record Node(ObjectPlan Plan, int Index, XElement At, string? Id)
    {
        public readonly List<(ComponentPlan Plan, Kind Kind, HashSet<string> Set)> Components = [];
    }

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
    readonly List<((string, int, int) At, string Text)> faults = [];
    readonly Plan plan = new();
    readonly List<Node> nodes = [];
    readonly List<Action> later = [];
    readonly HashSet<string> inside = [];
    readonly HashSet<int> filled = [];
    int components;

    Loader(Content content) => this.content = content;

    public static XElement Parse(string path)
    {
        try { return XDocument.Load(path, LoadOptions.SetLineInfo | LoadOptions.SetBaseUri).Root!; }
        catch (XmlException bad) { throw new ContentException([$"{Path.GetFileName(path)}({bad.LineNumber},{bad.LinePosition}): {bad.Message}"]); }
    }

    public static Plan Read(Content content, string key, string path)
    {
        var loader = new Loader(content);
        loader.inside.Add(key);
        loader.Build(Parse(path), null, -1, null);
        foreach (var step in loader.later) step();
        loader.CheckRequired();
        loader.CheckNearMisses();
        return loader.faults.Count == 0 ? loader.plan : throw new ContentException([.. loader.faults.OrderBy(f => f.At).Select(f => f.Text)]);
    }

    void Fault(XObject at, string what)
    {
        var file = at.BaseUri.Length > 0 ? at.BaseUri : at.Parent?.BaseUri ?? "";
        var (line, column) = at is IXmlLineInfo info && info.HasLineInfo() ? (info.LineNumber, info.LinePosition) : (0, 0);
        file = Uri.UnescapeDataString(file[(file.LastIndexOf('/') + 1)..]);
        faults.Add(((file, line, column), $"{file}({line},{column}): {what}"));
    }

    // ---- elements

    void Build(XElement element, Use? use, int parent, List<Given>? fromUse)
    {
        var name = element.Name.LocalName;
        if (name == "slot")
        {
            foreach (var inside in use?.Inside.Elements().Where(IsObject) ?? []) Build(inside, use!.Outer, parent, null);
            return;
        }
        var given = Attributes(element, use, fromUse);
        if (content.Parts.TryGetValue(name, out var part))
        {
            UsePart(element, part, given, use, parent);
            return;
        }
        if (name == "Copy")
        {
            var of = given.Find(g => g.Name == "of");
            if (of == null) Fault(element, "Copy needs of=\"...\"");
            else if (!content.Has(of.Text)) Fault(of.At, $"No template '{of.Text}'.{Nearest.Hint(of.Text, content.Keys)}");
            else if (!inside.Add(of.Text)) Fault(of.At, $"'{of.Text}' contains itself");
            else
            {
                Build(content.Source(of.Text), new Use([], element, use), parent, [.. given.Where(g => g != of)]);
                inside.Remove(of.Text);
            }
            return;
        }
        var isShape = shapes.TryGetValue(name, out var shape);
        var type = isShape ? null : content.Classes.GetValueOrDefault(name);
        if (!isShape && type?.Assembly != typeof(Loader).Assembly)
        {
            Fault(element, type != null ? $"'{name}' is a class of the game: write is=\"{name}\" on a Box, Row, Column or Object"
                : $"No element '{name}'.{Nearest.Hint(name, shapes.Keys.Append("Copy").Concat(content.Parts.Keys).Concat(content.Classes.Keys))}");
            return;
        }

        var isRect = shape != null || type != null && type.IsSubclassOf(typeof(Widget)) || parent >= 0 && nodes[parent].Plan.Rect != null;
        var id = given.Find(g => g.Name == "id")?.Text;
        var node = new Node(new ObjectPlan { Name = id ?? given.Find(g => g.Name == "is")?.Text.Split(' ')[0] ?? name, Parent = parent, Rect = isRect ? new Rect(null!) : null }, nodes.Count, fromUse == null ? element : use!.Inside, id);
        nodes.Add(node);
        plan.Objects.Add(node.Plan);
        if (shape != null && node.Plan.Rect != null) shape(node.Plan.Rect);
        if (type != null) AddComponent(node, type);
        if (name.StartsWith("Scroll")) AddComponent(node, typeof(Scroll));
        foreach (var word in given.Where(g => g.Name == "is").SelectMany(g => g.Text.Split(' '), (g, word) => (g.At, word)))
            if (content.Classes.TryGetValue(word.word, out var added)) AddComponent(node, added);
            else Fault(word.At, $"No class '{word.word}'.{Nearest.Hint(word.word, content.Classes.Keys)}");
        foreach (var one in given.Where(g => g.Name is not ("id" or "is" or "style"))) SetMember(node, one);
        if (id != null) later.Add(() => FillField(node, id, given.Find(g => g.Name == "id")!.At));

        foreach (var child in element.Elements())
            if (IsObject(child)) Build(child, use, node.Index, null);
            else AddRecord(node, child, use);
        if (fromUse != null) foreach (var record in use!.Inside.Elements().Where(e => !IsObject(e))) AddRecord(node, record, use.Outer);
    }

    static bool IsObject(XElement element) => char.IsUpper(element.Name.LocalName[0]) || element.Name.LocalName == "slot";

    void AddComponent(Node node, Type type)
    {
        var component = new ComponentPlan(Kind.Of(type), components++);
        node.Plan.Components.Add(component);
        node.Components.Add((component, component.Kind, []));
    }

    /// <summary>The attributes that hold in the end: those of the element's own style, then of named styles, then its own, then where its part is used.</summary>
    List<Given> Attributes(XElement element, Use? use, List<Given>? fromUse)
    {
        var result = new List<Given>();
        var styles = (fromUse?.Find(g => g.Name == "style")?.Text ?? (string?)element.Attribute("style") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (content.Styles.TryGetValue(element.Name.LocalName, out var usual)) AddAll(usual, null);
        foreach (var name in styles)
            if (content.Styles.TryGetValue(name, out var style)) AddAll(style, null);
            else Fault((XObject?)element.Attribute("style") ?? element, $"No style '{name}'.{Nearest.Hint(name, content.Styles.Keys)}");
        AddAll(element, use);
        foreach (var over in fromUse ?? []) Put(over);
        return result;

        void AddAll(XElement from, Use? with)
        {
            if (from.Attribute("like") is { } like && content.Styles.TryGetValue(like.Value, out var basis)) AddAll(basis, null);
            foreach (var attribute in from.Attributes())
                if (attribute.Name.LocalName is not "like" and not "style" && !(from != element && attribute.Name == "name") && Fill(attribute, with) is { } text)
                    Put(new Given(attribute.Name.LocalName, text, attribute));
        }
        void Put(Given one)
        {
            result.RemoveAll(g => g.Name == one.Name);
            result.Add(one);
        }
    }

    /// <summary>Replaces "{name}" by what the part was given; an attribute left empty so is left out.</summary>
    string? Fill(XAttribute attribute, Use? use)
    {
        var text = attribute.Value;
        if (text is not ['{', .. var name, '}']) return text;
        if (use != null && use.Parameters.TryGetValue(name, out var given)) return given.Length > 0 ? given : null;
        Fault(attribute, $"The part has no parameter '{name}'.{Nearest.Hint(name, use?.Parameters.Keys ?? Enumerable.Empty<string>())}");
        return null;
    }

    void UsePart(XElement element, XElement part, List<Given> given, Use? outer, int parent)
    {
        var parameters = part.Attributes().Where(a => a.Name != "name").ToDictionary(a => a.Name.LocalName, a => a.Value);
        var rest = new List<Given>();
        foreach (var one in given)
            if (parameters.ContainsKey(one.Name)) parameters[one.Name] = one.Text;
            else rest.Add(one);
        foreach (var (name, _) in parameters.Where(p => p.Value == "!"))
            Fault(element, $"{element.Name.LocalName} needs {name}=\"...\"");
        if (element.Attribute("style") is { } style) rest.Add(new("style", style.Value, style));
        Build(part.Elements().First(), new Use(parameters, element, outer), parent, rest);
    }

    // ---- attributes

    void SetMember(Node node, Given one)
    {
        var name = one.Name;
        // "Class.field" says which component is meant when two have the same field.
        var dot = name.IndexOf('.');
        var (owner, field) = dot < 0 ? (null, name) : (name[..dot], name[(dot + 1)..]);
        if (places.TryGetValue(name, out var place))
        {
            var member = Kind.Of(typeof(SceneObject)).Members[place];
            if (Read(member.Type, one, node) is { } value) node.Plan.Values.Add((member, value));
            return;
        }
        foreach (var (component, kind, set) in node.Components)
            if ((owner == null || kind.Type.Name == owner) && kind.Members.TryGetValue(field, out var member))
            {
                set.Add(member.Name);
                later.Add(() => { if (Read(member.Type, one, node) is { } value) component.Values.Add((member, value)); });
                return;
            }
        if (node.Plan.Rect != null && Kind.Of(typeof(Rect)).Members.TryGetValue(field, out var wish))
        {
            if (wish.Name == nameof(Rect.Paint) && content.Paints.Count > 0 && !content.Paints.ContainsKey(one.Text))
                Fault(one.At, $"The theme has no paint '{one.Text}'.{Nearest.Hint(one.Text, content.Paints.Keys)}");
            else if (Read(wish.Type, one, node) is { } value) wish.Set(node.Plan.Rect, value.For(null!));
            return;
        }
        if (node.Plan.Rect != null && Kind.Of(typeof(Group)).Members.ContainsKey(field))
        {
            AddComponent(node, typeof(Group));
            SetMember(node, one);
            return;
        }
        var known = node.Components.SelectMany(c => c.Kind.Members.Keys).Concat(places.Keys).Concat(["id", "is", "style"]);
        if (node.Plan.Rect != null) known = known.Concat(Kind.Of(typeof(Rect)).Members.Keys).Concat(Kind.Of(typeof(Group)).Members.Keys);
        var what = string.Join(" and ", node.Components.Select(c => c.Kind.Type.Name).DefaultIfEmpty(node.At.Name.LocalName));
        Fault(one.At, $"{what} has no field '{name}'.{Nearest.Hint(name, known.Select(Camel))}");
    }

    static string Camel(string name) => char.ToLowerInvariant(name[0]) + name[1..];

    /// <summary>A lower-case element adds one value to a list of the component around it, or fills a field that holds a record.</summary>
    void AddRecord(Node node, XElement element, Use? use)
    {
        foreach (var (component, kind, set) in node.Components)
            if (FindRecord(kind, element) is var (member, type))
            {
                set.Add(member.Name);
                later.Add(() => Add(component.Values, member, ReadRecord(type, element, use, node)));
                return;
            }
        FaultRecord(element, node.Components.Select(c => c.Kind));
    }

    /// <summary>The field of that name, in the singular too.</summary>
    static (Member Member, Type Type)? FindRecord(Kind kind, XElement element)
    {
        var name = element.Name.LocalName;
        return kind.Members.TryGetValue(name, out var member) || kind.Members.TryGetValue(name + "s", out member) ? (member, ItemType(member.Type) ?? member.Type) : null;
    }

    void FaultRecord(XElement element, IEnumerable<Kind> around) =>
        Fault(element, $"No field '{element.Name.LocalName}' here.{Nearest.Hint(element.Name.LocalName, around.SelectMany(k => k.Members.Keys).Select(Camel))} Elements that make objects begin with a capital.");

    Value ReadRecord(Type type, XElement element, Use? use, Node node)
    {
        var kind = Kind.Of(type);
        var record = new Value.Record(kind);
        var set = new HashSet<string>();
        foreach (var attribute in element.Attributes())
            if (!kind.Members.TryGetValue(attribute.Name.LocalName, out var member))
                Fault(attribute, $"{type.Name} has no field '{attribute.Name.LocalName}'.{Nearest.Hint(attribute.Name.LocalName, kind.Members.Keys.Select(Camel))}");
            else if (set.Add(member.Name) && Fill(attribute, use) is { } text && Read(member.Type, new Given(member.Name, text, attribute), node) is { } value)
                record.Values.Add((member, value));
        foreach (var child in element.Elements())
            if (FindRecord(kind, child) is var (list, item)) Add(record.Values, list, ReadRecord(item, child, use, node));
            else FaultRecord(child, [kind]);
        foreach (var missing in kind.Members.Values.Where(m => m.Required && !set.Contains(m.Name)))
            Fault(element, $"{type.Name} needs {Camel(missing.Name)}=\"...\"");
        return record.Values.All(v => v.Value.Same) ? new Value.Constant(record.For(null!)) : record;
    }

    static void Add(List<(Member Member, Value Value)> values, Member member, Value value)
    {
        if (ItemType(member.Type) == null)
        {
            values.Add((member, value));
            return;
        }
        if (values.Find(v => v.Member == member).Value is not Value.Many many) values.Add((member, many = new Value.Many(member.Type)));
        many.Items.Add(value);
    }

    static Type? ItemType(Type type) => type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    // ---- ids

    /// <summary>An id fills the field of that name in the nearest component around the object.</summary>
    void FillField(Node node, string id, XObject at)
    {
        for (var i = node.Index; i >= 0; i = nodes[i].Plan.Parent)
            foreach (var (component, kind, set) in nodes[i].Components)
                if (kind.Members.TryGetValue(id, out var member) && Refers(ItemType(member.Type) ?? member.Type))
                {
                    var wanted = ItemType(member.Type) ?? member.Type;
                    filled.Add(node.Index);
                    if (Part(node, wanted) is not { } value) Fault(at, $"{kind.Type.Name}.{member.Name} must be a {wanted.Name}, which this is not");
                    else if (set.Add(member.Name) || ItemType(member.Type) != null) Add(component.Values, member, value);
                    else Fault(at, $"{kind.Type.Name}.{member.Name} is already filled");
                    return;
                }
    }

    /// <summary>A mistyped id of an optional field would else stay unnoticed.</summary>
    void CheckNearMisses()
    {
        foreach (var node in nodes.Where(n => n.Id != null && !filled.Contains(n.Index)))
            for (var i = node.Index; i >= 0; i = nodes[i].Plan.Parent)
                foreach (var (_, kind, set) in nodes[i].Components)
                    if (Nearest.Hint(node.Id!, kind.Members.Values.Where(m => !m.Required && Refers(ItemType(m.Type) ?? m.Type) && !set.Contains(m.Name)).Select(m => Camel(m.Name))) is { Length: > 0 } hint)
                        Fault(node.At, $"{kind.Type.Name} has no field '{node.Id}'.{hint}");
    }

    static bool Refers(Type type) => type == typeof(SceneObject) || type == typeof(Rect) || type.IsSubclassOf(typeof(Component)) || type.IsInterface;

    /// <summary>The object, its rectangle, or the first component of that type on it or below.</summary>
    Value? Part(Node node, Type type)
    {
        if (type == typeof(SceneObject)) return new Value.TheObject(node.Index);
        if (type == typeof(Rect)) return node.Plan.Rect == null ? null : new Value.TheRect(node.Index);
        for (var i = node.Index; i < nodes.Count && (i == node.Index || IsBelow(i, node.Index)); i++)
            foreach (var (component, kind, _) in nodes[i].Components)
                if (type.IsAssignableFrom(kind.Type)) return new Value.TheComponent(component.Index);
        return null;
    }

    bool IsBelow(int index, int above)
    {
        while (index > above) index = nodes[index].Plan.Parent;
        return index == above;
    }

    void CheckRequired()
    {
        foreach (var node in nodes)
            foreach (var (_, kind, set) in node.Components)
                foreach (var member in kind.Members.Values.Where(m => m.Required && !set.Contains(m.Name)))
                {
                    var name = Camel(member.Name);
                    var free = nodes.Where(n => n.Id != null && nodes[0].Components.All(c => !c.Set.Contains(n.Id))).Select(n => n.Id!);
                    Fault(node.At, Refers(ItemType(member.Type) ?? member.Type) ? $"{kind.Type.Name} needs a {member.Type.Name} with id=\"{name}\".{Nearest.Hint(name, free)}" : $"{kind.Type.Name} needs {name}=\"...\"");
                }
    }

    // ---- values

    Value? Read(Type type, Given one, Node node)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (ItemType(type) is { } item)
        {
            var many = new Value.Many(type);
            // Items that contain blanks themselves are parted by commas.
            foreach (var part in one.Text.Split(item == typeof(ClipEvent) || item == typeof(Vector2) || item == typeof(Vector3) ? ',' : ' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
                if (Read(item, one with { Text = part }, node) is { } value) many.Items.Add(value);
            return many;
        }
        if (Refers(type))
        {
            var target = nodes.Find(n => n.Id == one.Text);
            if (target != null && Part(target, type) is { } value) return value;
            Fault(one.At, target != null ? $"'{one.Text}' is not a {type.Name}" : $"No id '{one.Text}' in this file.{Nearest.Hint(one.Text, nodes.Select(n => n.Id).OfType<string>())}");
            return null;
        }
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Template<>))
        {
            if (content.Has(one.Text)) return new Value.TheTemplate(type, one.Text);
            Fault(one.At, $"No template '{one.Text}'.{Nearest.Hint(one.Text, content.Keys)}");
            return null;
        }
        try { return new Value.Constant(ReadConstant(type, one, node)); }
        catch (Exception bad) when (bad is FormatException or ArgumentException or OverflowException or TargetInvocationException)
        {
            var names = type.IsEnum ? $" It is one of {string.Join(", ", Enum.GetNames(type))}.{Nearest.Hint(one.Text, Enum.GetNames(type))}" : type.IsPrimitive ? "" : $" {(bad.InnerException ?? bad).Message}";
            Fault(one.At, $"{one.Name}=\"{one.Text}\" is no {Word(type)}.{names}");
            return null;
        }
    }

    static string Word(Type type) => type == typeof(bool) ? "true or false" : type == typeof(Call) ? "method" : type.IsPrimitive ? "number" : type.Name.ToLowerInvariant();

    object ReadConstant(Type type, Given one, Node node)
    {
        var (text, format) = (one.Text, CultureInfo.InvariantCulture);
        if (type == typeof(string)) return text;
        if (type.IsEnum) return Enum.Parse(type, text, ignoreCase: true);
        if (type == typeof(Vector2)) return Numbers() is var two && two.Length == 2 ? new Vector2(two[0], two[1]) : new Vector2(two[0]);
        if (type == typeof(Vector3)) return Numbers() is var three && three.Length == 3 ? new Vector3(three[0], three[1], three[2]) : new Vector3(three.Single());
        if (type == typeof(Colour)) return text[0] == '#' ? Colour.FromHex(text) : content.Colours.TryGetValue(text, out var colour) ? colour : throw new FormatException($"The theme does not have it.{Nearest.Hint(text, content.Colours.Keys)}");
        if (type == typeof(Sprite)) return content.Sprites?.Contains(text) != false ? new Sprite(text) : throw new FormatException($"There is no such picture.{Nearest.Hint(text, content.Sprites)}");
        if (type.IsAssignableTo(typeof(IKey)))
            return content.Known(type)?.Contains(text) != false ? Activator.CreateInstance(type, text)! : throw new FormatException($"There is none.{Nearest.Hint(text, content.Known(type)!)}");
        if (type == typeof(Call)) return ReadCall(text, node);
        if (type == typeof(ClipEvent)) return text.Split(' ', 2) is [var at, var call] ? new ClipEvent(float.Parse(at, format), ReadCall(call, node)) : throw new FormatException("Write: seconds Method(argument)");
        if (type.GetMethod("Parse", [typeof(string), typeof(IFormatProvider)]) is { } parse) return parse.Invoke(null, [text, format])!;
        return Convert.ChangeType(text, type, format);

        float[] Numbers() => [.. text.Split(' ').Select(part => float.Parse(part, format))];
    }

    Call ReadCall(string text, Node node)
    {
        var (name, argument) = text.Split('(', ')') is [var method, var inside, ..] ? (method, inside) : (text, null);
        var seen = new List<string>();
        for (var i = node.Index; i >= 0; i = nodes[i].Plan.Parent)
            foreach (var (_, kind, _) in nodes[i].Components)
            {
                if (kind.Type.GetMethod(name) is { } found && found.GetParameters() is { Length: <= 1 } needs)
                    return new Call(found, argument == null || needs.Length == 0 ? null : ReadConstant(needs[0].ParameterType, new Given(name, argument, node.At), node));
                seen.AddRange(kind.Type.GetMethods().Where(m => m.DeclaringType!.Assembly != typeof(Loader).Assembly).Select(m => m.Name));
            }
        throw new FormatException($"No component here or above has a public method '{name}'.{Nearest.Hint(name, seen)}");
    }
}
