/*
 * Indexes a folder of XML templates by key and the component classes by name, and reads the theme
 * while it is constructed. Templates wait: Plan has Loader read one on first use and keeps the
 * result, while Check forces them all to collect their faults. The theme's colours, styles, parts
 * and paints are therefore in place before any template is read.
 */
using System.Reflection;
using System.Xml.Linq;

namespace Brinewake.Engine.Templating;

/// <summary>A folder of template files with its theme (colours, styles, parts). Never changes once read, so all worlds share it.</summary>
public sealed class Content
{
    [Shared("never changes")] public static readonly Content Empty = new();
    readonly Dictionary<string, string> files = [];
    readonly Dictionary<string, Lazy<Plan>> plans = [];
    internal readonly Dictionary<string, Type> Classes = new(StringComparer.Ordinal);
    internal readonly Dictionary<string, Colour> Colours = [];
    internal readonly Dictionary<string, XElement> Styles = [], Parts = [];

    /// <summary>
    /// The valid names for each key type. A type without an entry gives null from Known, which
    /// differs from an empty set, where no name is valid.
    /// </summary>
    readonly Dictionary<Type, HashSet<string>> known = [];

    Content() { }

    /// <summary>Sets the valid names of a key type. From then on templates that use any other name are reported.</summary>
    public void Know<T>(IEnumerable<string> names) where T : IKey => known[typeof(T)] = [.. names];
    internal HashSet<string>? Known(Type key) => known.GetValueOrDefault(key);

    public Content(string folder, params Assembly[] code)
    {
        // Classes are found by their short name, and the last one wins. The engine's assembly
        // comes first, so a class of the same name in the given code replaces the engine's.
        foreach (var type in code.Prepend(typeof(Content).Assembly).Distinct().SelectMany(assembly => assembly.GetTypes()))
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract) Classes[type.Name] = type;
        // The file system promises no order, so sorting keeps that of Keys and of the faults in
        // Check the same everywhere.
        foreach (var path in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            // "ui\menu.xml" below the folder becomes "ui/menu", so keys are the same on each
            // platform.
            var key = Path.ChangeExtension(Path.GetRelativePath(folder, path), null).Replace('\\', '/');
            files[key] = path;
            // Lazy also keeps a ContentException, so a faulty template throws the same one each
            // time it is asked for.
            plans[key] = new(() => Loader.Read(this, key, path));
        }
        // Only a theme at the top of the folder counts. Taking it out of files keeps it from Keys,
        // Has and Check.
        if (files.Remove("theme", out var theme)) ReadTheme(theme);
    }

    void ReadTheme(string path)
    {
        plans.Remove("theme");
        var faults = new List<string>();
        // Each entry is tried on its own, so that one exception can report the faults of them all.
        foreach (var entry in Loader.Parse("theme", path).Elements())
            try { Add(entry); }
            catch (ContentException bad) { faults.AddRange(bad.Faults); }
        if (faults.Count > 0) throw new ContentException(faults);
        // A theme without paints sets no list, so this step leaves paint names unrestricted.
        if (paints.Count > 0) Know<PaintKey>(paints.Keys);
    }

    void Add(XElement entry)
    {
        var (kind, name) = (entry.Name.LocalName, (string?)entry.Attribute("name") ?? throw new ContentException(entry, "name=\"...\" is missing"));
        // Colours are stored as values and a later one replaces an earlier one of the same name.
        // The other kinds keep their XML and refuse a second entry.
        if (kind == "colour")
        {
            try { Colours[name] = Colour.FromHex((string?)entry.Attribute("is") ?? ""); }
            catch (Exception bad) when (bad is FormatException or ArgumentException or OverflowException)
            {
                throw new ContentException(entry, $"'{name}' needs is=\"#RRGGBB\" or \"#RRGGBBAA\"");
            }
            return;
        }
        var known = kind switch
        {
            "style" => Styles,
            "part" => Parts,
            "paint" => paints,
            _ => throw new ContentException(entry, $"A theme has colours, paints, styles and parts, but no '{kind}'"),
        };
        // Only entries above can be meant, so that none is based on itself.
        if (entry.Attribute("like") is { } like && !known.ContainsKey(like.Value))
            throw new ContentException(like, $"The theme has no {kind} '{like.Value}' above this one.{Nearest.Hint(like.Value, known.Keys)}");
        if (!known.TryAdd(name, entry)) throw new ContentException(entry, $"The theme has a {kind} '{name}' already");
    }

    /// <summary>Whether a picture exists. Only a renderer knows; without one, all do.</summary>
    public Func<string, bool> HasPicture { get; set; } = static _ => true;
    public IEnumerable<string> Keys => files.Keys;
    public bool Has(string key) => files.ContainsKey(key);

    readonly Dictionary<string, XElement> paints = [];
    /// <summary>The painted backgrounds by name.</summary>
    public IReadOnlyDictionary<string, XElement> Paints => paints;
    public Colour ReadColour(string text) => text[0] == '#' ? Colour.FromHex(text) : Colours.TryGetValue(text, out var colour) ? colour
        : throw new FormatException($"The theme has no colour '{text}'.{Nearest.Hint(text, Colours.Keys)}");

    /// <summary>
    /// Parses the file again on each call, unlike Plan, so the caller gets a tree of its own.
    /// </summary>
    internal XElement Source(string key) => Loader.Parse(key, files[key]);

    internal Plan Plan(string key) =>
        plans.TryGetValue(key, out var plan) ? plan.Value : throw new KeyNotFoundException($"No template '{key}'.{Nearest.Hint(key, files.Keys)}");

    /// <summary>Every fault of every file, as file(line,column): what.</summary>
    public IReadOnlyList<string> Check()
    {
        var faults = new List<string>();
        foreach (var key in files.Keys)
            try { Plan(key); }
            catch (ContentException bad) { faults.AddRange(bad.Faults); }
        return [.. faults.Distinct()];
    }
}
