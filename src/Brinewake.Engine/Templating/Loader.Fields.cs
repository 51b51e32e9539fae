/*
 * Matches the attributes and lower-case elements of a template to members, and stores the values
 * read for them. SetMember tries the object's place, then its components, then its Rect or a
 * Group. AddRecord and ReadRecord do the same for elements, which may nest. Reads for components
 * are queued in later, while those for the place and the Rect happen at once. A name that fits
 * nowhere becomes a fault with a spelling hint.
 */
using System.Xml.Linq;

namespace Brinewake.Engine.Templating;

/// <summary>Attributes and small elements: the values that a file gives to fields.</summary>
sealed partial class Loader
{
    void SetMember(Node node, Given one)
    {
        var name = one.Name;
        // "Class.field" says which component is meant when two have the same field.
        var dot = name.IndexOf('.');
        // "Label.size" gives owner "Label" and field "size"; plain "size" gives no owner, so the
        // first component with that field takes it.
        var (owner, field) = dot < 0 ? (null, name) : (name[..dot], name[(dot + 1)..]);
        // Place names come first, so a component's field of the same name has to be written as
        // "Class.field".
        if (places.TryGetValue(name, out var place))
        {
            var member = Kind.Of(typeof(SceneObject)).Members[place];
            if (Read(member, one, node) is { } value) node.Plan.Values.Add((member, value));
            return;
        }
        foreach (var (component, kind, set) in node.Components)
            if ((owner == null || kind.Type.Name == owner) && kind.Members.TryGetValue(field, out var member))
            {
                // Marked before the read, so a value that turns out bad still counts as given.
                set.Add(member.Name);
                later.Add(() => { if (Read(member, one, node) is { } value) component.Values.Add((member, value)); });
                return;
            }
        if (node.Plan.Rect != null && SetOnRect(node, node.Plan.Rect, one, field)) return;
        // Gathered only for the hint, from the names that would have been accepted here.
        var known = node.Components.SelectMany(c => c.Kind.Members.Keys).Concat(places.Keys).Concat(["id", "is", "style"]);
        if (node.Plan.Rect != null) known = known.Concat(Kind.Of(typeof(Rect)).Members.Keys).Concat(Kind.Of(typeof(Group)).Members.Keys);
        var what = string.Join(" and ", node.Components.Select(c => c.Kind.Type.Name).DefaultIfEmpty(node.At.Name.LocalName));
        Fault(one.At, $"{what} has no field '{name}'.{Nearest.Hint(name, known.Select(Camel))}");
    }

    /// <summary>Sets a field of the rectangle or of a Group, which is added with its first field.</summary>
    bool SetOnRect(Node node, Rect rect, Given one, string field)
    {
        // The value goes straight into the plan's own Rect, so For gets no copy to work with.
        if (Kind.Of(typeof(Rect)).Members.TryGetValue(field, out var wish))
        {
            // Only the part before a colon must be a known paint: "sea:2" is looked up as "sea".
            // Text that starts with # is not looked up, and a theme without paints turns the check
            // off.
            if (wish.Name == nameof(Rect.Paint) && content.Paints.Count > 0 && !one.Text.StartsWith('#')
                && !content.Paints.ContainsKey(one.Text.Split(':')[0]))
                Fault(one.At, $"The theme has no paint '{one.Text}'.{Nearest.Hint(one.Text, content.Paints.Keys)}");
            else if (Read(wish.Type, one, node) is { } value) wish.Set(rect, value.For(null!));
            // True even after a fault: the field was recognised, so SetMember must not report it
            // as unknown as well.
            return true;
        }
        if (!Kind.Of(typeof(Group)).Members.ContainsKey(field)) return false;
        // The Group has to be added first, because SetMember searches the node's components again.
        AddComponent(node, typeof(Group));
        SetMember(node, one);
        return true;
    }

    /// <summary>
    /// Hints show names as files write them: "ViewHeight" becomes "viewHeight". The name must not
    /// be empty.
    /// </summary>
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

    /// <summary>The field called like the element, or its plural.</summary>
    static (Member Member, Type Type)? FindRecord(Kind kind, XElement element)
    {
        var name = element.Name.LocalName;
        // The exact name wins over the plural. For a List<Vector3> called Points, "point" finds
        // the list and gives Vector3 as the type to read; a member that is no list gives its own
        // type.
        return kind.Members.TryGetValue(name, out var member) || kind.Members.TryGetValue(name + "s", out member)
            ? (member, ItemType(member.Type) ?? member.Type) : null;
    }

    void FaultRecord(XElement element, IEnumerable<Kind> around) =>
        Fault(element,
            $"No field '{element.Name.LocalName}' here.{Nearest.Hint(element.Name.LocalName, around.SelectMany(k => k.Members.Keys).Select(Camel))} Elements that make objects begin with a capital.");

    Value ReadRecord(Type type, XElement element, Use? use, Node node)
    {
        var kind = Kind.Of(type);
        var record = new Value.Record(kind);
        // A name enters the set before its value is read, so a bad value isn't also reported as
        // missing. Of "size" and "Size", which XML allows side by side, only the first is read.
        var set = new HashSet<string>();
        foreach (var attribute in element.Attributes())
            if (!kind.Members.TryGetValue(attribute.Name.LocalName, out var member))
                Fault(attribute,
                    $"{type.Name} has no field '{attribute.Name.LocalName}'.{Nearest.Hint(attribute.Name.LocalName, kind.Members.Keys.Select(Camel))}");
            else if (set.Add(member.Name) && Fill(attribute, use) is { } given
                && Read(member, given, node) is { } value)
                record.Values.Add((member, value));
        // Children are read by the same method, so records can nest to any depth.
        foreach (var child in element.Elements())
            if (FindRecord(kind, child) is var (list, item)) Add(record.Values, list, ReadRecord(item, child, use, node));
            else FaultRecord(child, [kind]);
        foreach (var missing in kind.Members.Values.Where(m => m.Required && !set.Contains(m.Name)))
            Fault(element, $"{type.Name} needs {Camel(missing.Name)}=\"...\"");
        // If no value depends on the copy, the record is built once here and becomes a constant; a
        // record without values does too. Otherwise it stays a recipe.
        return record.Values.All(v => v.Value.Same) ? new Value.Constant(record.For(null!)) : record;
    }

    static void Add(List<(Member Member, Value Value)> values, Member member, Value value)
    {
        if (ItemType(member.Type) == null)
        {
            values.Add((member, value));
            return;
        }
        // With no entry yet, Find returns a pair whose Value is null, which leads to a new Many.
        // Two "point" elements thus end as two items of one Many.
        if (values.Find(v => v.Member == member).Value is not Value.Many many) values.Add((member, many = new Value.Many(member.Type)));
        many.Items.Add(value);
    }

    /// <summary>
    /// Only arrays and List&lt;&gt; itself count as lists: Shape[] gives Shape, List&lt;Vector3&gt;
    /// gives Vector3, and float gives null, which Add takes as a single value.
    /// </summary>
    static Type? ItemType(Type type) => type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
}
