/*
 * Turns the text of attributes into values by the type of the field that takes them. Read for a
 * member checks text keys first, then Read for a type tries a list, a reference by id, a template
 * and last a constant. References are looked up in nodes, so only objects built by then can be
 * found. ReadConstant and ReadCall throw on bad text; Read turns that into a fault at the
 * attribute and returns null, so loading goes on and finds further faults.
 */
using System.Globalization;
using System.Reflection;

namespace Brinewake.Engine.Templating;

/// <summary>Converts the text of attributes to values of a field's type.</summary>
sealed partial class Loader
{
    Value? Read(Member member, Given one, Node node)
    {
        // The joined key serves only the check. With the beginning "quest." and the text "intro",
        // "quest.intro" must exist, but the value is read from "intro" alone.
        var key = member.TextBeginning + one.Text;
        if (member.TextBeginning != null && one.Text.Length > 0 && content.Known(typeof(TextKey)) is { } texts && !texts.Contains(key))
            Fault(one.At, $"There is no text '{key}'.{Nearest.Hint(key, texts)}");
        return Read(member.Type, one, node);
    }

    Value? Read(Type type, Given one, Node node)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (ItemType(type) is { } item)
        {
            // Each item goes through Read again, so a bad one reports its own fault and is left
            // out. For Vector2, "1 2, 3 4" gives two items, "1 2" and "3 4"; empty text gives an
            // empty list.
            var many = new Value.Many(type);
            // Items that contain spaces themselves are separated by commas.
            foreach (var part in one.Text.Split(item == typeof(ClipEvent) || item == typeof(Vector2) || item == typeof(Vector3) ? ',' : ' ',
                StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
                if (Read(item, one with { Text = part }, node) is { } value) many.Items.Add(value);
            return many;
        }
        if (Refers(type))
        {
            // The id picks the object, then Part looks for the type on it or below. The two
            // failures get different messages.
            var target = Named(one.Text, node);
            if (target != null && Part(target, type) is { } value) return value;
            Fault(one.At, target != null ? $"'{one.Text}' is not a {type.Name}"
                : $"No id '{one.Text}' in this file.{Nearest.Hint(one.Text, nodes.Select(n => n.Id).OfType<string>())}");
            return null;
        }
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Template<>))
        {
            // Only the existence of the template is checked here, not whether its root has the
            // wanted type.
            if (content.Has(one.Text)) return new Value.TheTemplate(type, one.Text);
            Fault(one.At, $"No template '{one.Text}'.{Nearest.Hint(one.Text, content.Keys)}");
            return null;
        }
        try { return new Value.Constant(ReadConstant(type, one, node)); }
        catch (Exception bad) when (bad is FormatException or ArgumentException or OverflowException or TargetInvocationException)
        {
            // A Parse method called by reflection wraps its exception, so the inner message is the
            // useful one. For numbers the message would add nothing to the word "number".
            var names = type.IsEnum ? $" It is one of {string.Join(", ", Enum.GetNames(type))}.{Nearest.Hint(one.Text, Enum.GetNames(type))}"
                : type.IsPrimitive ? "" : $" {(bad.InnerException ?? bad).Message}";
            Fault(one.At, $"{one.Name}=\"{one.Text}\" is no {Word(type)}.{names.TrimEnd()}");
            return null;
        }
    }

    /// <summary>
    /// The test for bool must precede the one for primitives, since bool is one, too. SoundKey
    /// becomes "sound".
    /// </summary>
    static string Word(Type type) =>
        type == typeof(bool) ? "true or false" : type == typeof(Call) ? "method" : type.IsPrimitive ? "number"
            : (type.IsAssignableTo(typeof(IKey)) ? type.Name.Replace("Key", "") : type.Name).ToLowerInvariant();

    object ReadConstant(Type type, Given one, Node node)
    {
        var (text, format) = (one.Text, CultureInfo.InvariantCulture);
        if (type == typeof(string)) return text;
        if (type.IsEnum) return Enum.Parse(type, text, ignoreCase: true);
        if (type == typeof(Vector2)) return Numbers() is var two && two.Length == 2 ? new Vector2(two[0], two[1]) : new Vector2(two[0]);
        if (type == typeof(Vector3))
            return Numbers() is var three && three.Length == 3 ? new Vector3(three[0], three[1], three[2]) : new Vector3(three.Single());
        if (type == typeof(Colour))
            return text[0] == '#' ? Colour.FromHex(text) : content.Colours.TryGetValue(text, out var colour)
                ? colour : throw new FormatException($"The theme does not have it.{Nearest.Hint(text, content.Colours.Keys)}");
        if (type == typeof(Sprite))
            return content.HasPicture(text) ? new Sprite(text) : throw new FormatException("There is no such picture.");
        // Known returning null means there is no list to check against, so the name is accepted.
        // The exception is thus reached only with a list for the hint. A paint beginning with '#'
        // need not be listed.
        if (type.IsAssignableTo(typeof(IKey)))
            return content.Known(type)?.Contains(text) != false || type == typeof(PaintKey) && text.StartsWith('#')
                ? Activator.CreateInstance(type, text)! : throw new FormatException(Nearest.Hint(text, content.Known(type)!).TrimStart());
        // Attributes ending in "click" pass no value, so their method must get any number or other
        // value type it needs from the text.
        if (type == typeof(Call)) return ReadCall(text, node, hasValue: !one.Name.EndsWith("click", StringComparison.OrdinalIgnoreCase));
        // Only the first space splits: "0.5 Play(big drum)" gives the time 0.5 and the call
        // "Play(big drum)".
        if (type == typeof(ClipEvent))
            return text.Split(' ', 2) is [var at, var call]
                ? new ClipEvent(float.Parse(at, format), ReadCall(call, node, hasValue: false)) : throw new FormatException("Write: seconds Method(argument)");
        // The invariant culture makes "1.5" mean the same whatever the language of the machine.
        if (type.GetMethod("Parse", [typeof(string), typeof(IFormatProvider)]) is { } parse) return parse.Invoke(null, [text, format])!;
        return Convert.ChangeType(text, type, format);

        float[] Numbers() => [.. text.Split(' ').Select(part => float.Parse(part, format))];
    }

    /// <param name="hasValue">Whether the caller passes a value, as a slider does.</param>
    Call ReadCall(string text, Node node, bool hasValue)
    {
        // "Open(shop)" splits into "Open", "shop" and "", where the empty end shows that nothing
        // follows the bracket. "Open()" has an empty argument, not a null one.
        var (name, argument) = text.Split('(', ')') switch
        {
            [var method] => (method, null),
            [var method, var inside, ""] => (method, inside),
            _ => throw new FormatException("Write: Method or Method(argument)"),
        };
        var seen = new List<string>();
        // The search starts at the object itself and goes up to the root, so the nearest fitting
        // method wins. Methods with several parameters are passed over.
        for (var i = node.Index; i >= 0; i = nodes[i].Plan.Parent)
            foreach (var (_, kind, _) in nodes[i].Components)
            {
                // A method that takes a Pointer handles input and cannot be called from a template.
                if (kind.Type.GetMethod(name) is { } found && found.GetParameters() is { Length: <= 1 } needs
                    && needs.FirstOrDefault()?.ParameterType != typeof(Interface.Pointer))
                {
                    if (argument != null && needs.Length == 0) throw new FormatException($"{name} takes no argument.");
                    // Without an argument the call would pass null, which a value type cannot
                    // take.
                    if (argument == null && !hasValue && needs is [{ ParameterType.IsValueType: true }])
                        throw new FormatException($"{name} needs an argument.");
                    return new Call(found, argument == null ? null : ReadConstant(needs[0].ParameterType, new Given(name, argument, node.At), node));
                }
                // Methods declared by the engine itself are kept out of the hint.
                seen.AddRange(kind.Type.GetMethods().Where(m => m.DeclaringType!.Assembly != typeof(Loader).Assembly).Select(m => m.Name));
            }
        throw new FormatException($"No component here or above has a public method '{name}'.{Nearest.Hint(name, seen)}");
    }
}
