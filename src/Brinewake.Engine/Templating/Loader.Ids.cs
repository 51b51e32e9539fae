using System.Xml.Linq;

namespace Brinewake.Engine.Templating;

/// <summary>Ids: which fields they fill, and which required ones are still missing at the end.</summary>
sealed partial class Loader
{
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

    /// <summary>Otherwise a mistyped id of an optional field would go unnoticed.</summary>
    void CheckNearMisses()
    {
        foreach (var node in nodes.Where(n => n.Id != null && !filled.Contains(n.Index)))
            for (var i = node.Index; i >= 0; i = nodes[i].Plan.Parent)
                foreach (var (_, kind, set) in nodes[i].Components)
                    if (Nearest.Hint(node.Id!, kind.Members.Values.Where(m => !m.Required && Refers(ItemType(m.Type) ?? m.Type)
                        && !set.Contains(m.Name)).Select(m => Camel(m.Name))) is { Length: > 0 } hint)
                        Fault(node.At, $"{kind.Type.Name} has no field '{node.Id}'.{hint}");
    }

    /// <summary>A template copied twice has each of its ids twice; the nearest one is meant.</summary>
    Node? Named(string id, Node from)
    {
        var named = nodes.FindAll(n => n.Id == id);
        for (var i = from.Index; named.Count > 1 && i >= 0; i = nodes[i].Plan.Parent)
            if (named.Find(n => IsBelow(n.Index, i)) is { } nearest) return nearest;
        return named.FirstOrDefault();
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
                    Fault(node.At, Refers(ItemType(member.Type) ?? member.Type)
                        ? $"{kind.Type.Name} needs a {member.Type.Name} with id=\"{name}\".{Nearest.Hint(name, free)}"
                        : $"{kind.Type.Name} needs {name}=\"...\"");
                }
    }
}
