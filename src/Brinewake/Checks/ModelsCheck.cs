/*
 * Reads models, skies, effects and picture rules with their own loaders and turns what these throw
 * into faults with a place. Run goes in stages: first the JSON syntax, then the palette and the
 * set of models, and only if both succeed the building and the references. Faults and Place find
 * the file and line for an exception. CodeTexts supplies the property names that code asks for,
 * which exposes misspelled ones.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Brinewake.Desktop.Drawing;
using Brinewake.Desktop.Modelling;

namespace Brinewake.Program.Checks;

/// <summary>Every model can be built, every sky, every effect and the prices can be read, and pictures and templates only refer to existing ones.</summary>
sealed partial class ModelsCheck : IContentCheck
{
    public string Name => "models";

    public IEnumerable<string> Run()
    {
        string[] files = [.. Files("models"), .. Files("particles")];
        // Later stages would fail on the same files again, so a syntax fault ends the run. For
        // store.json this is the only test.
        var unreadable = files.Append("store.json").SelectMany(file => Faults(file, path => JsonFile.Read(path).Dispose())).ToArray();
        if (unreadable.Length > 0) return unreadable;
        ModelFiles? models = null;
        // The lambda sets models, and Faults runs it at once. If the constructor throws, its fault
        // is returned here, so models isn't null below.
        if (Faults("models/palette.json", _ => models = new(Path.Combine(Folders.Content, "models"))).ToArray() is { Length: > 0 } faults) return faults;
        var names = models!.Names.ToHashSet();
        var effects = Files("particles").Select(file => Path.GetFileNameWithoutExtension(file)!).ToHashSet();
        var unread = files.Where(file => !file.Contains("palette")).SelectMany(Unread).ToArray();
        // A part with a misspelled word cannot be built either.
        var reported = unread.Select(LineOf).ToHashSet();
        // Models are built in parallel. A build fault is dropped if an unread word was already
        // reported on the same line.
        return names.AsParallel().SelectMany(name => Faults($"models/{name}.json", _ => models.Build(name))).AsEnumerable()
            .Where(fault => !reported.Contains(LineOf(fault)))
            .Concat(files.Where(file => file.StartsWith("models/sky/")).SelectMany(file => Faults(file, path => _ = new Atmosphere(path))))
            .Concat(files.Where(file => file.StartsWith("particles/")).SelectMany(file => Faults(file, path => ParticleEmitter.Read(path))))
            .Concat(Pictures(names))
            .Concat(unread)
            .Concat(Unknown("palette", [.. models.Palettes], "palette"))
            .Concat(Unknown("look", effects, "effect"));
    }

    /// <summary>
    /// Cuts a fault before its column, so "models/boat.json(12,5): …" becomes "models/boat.json(12"
    /// and faults on one line compare equal.
    /// </summary>
    static string LineOf(string fault) => fault[..fault.IndexOf(',')];

    static IEnumerable<string> Files(string folder) =>
        Directory.EnumerateFiles(Path.Combine(Folders.Content, folder), "*.json", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(Folders.Content, file).Replace('\\', '/'));

    static IEnumerable<string> Pictures(HashSet<string> models)
    {
        var file = Path.Combine(Folders.Content, "models", "pictures.json");
        // A model with "*" is a pattern and is not looked up. The rule does not carry its line, so
        // the file is searched for the quoted name, and a name on two lines gives two faults.
        return from model in PictureRule.Read(file).Select(rule => rule.Model).Distinct()
               where !model.Contains('*') && !models.Contains(model)
               from line in File.ReadLines(file).Index()
               where line.Item.Contains($"\"{model}\"")
               select $"models/pictures.json({line.Index + 1},1): there is no model '{model}'.{Nearest.Hint(model, models)}";
    }

    /// <summary>
    /// Runs the action at once and returns no faults if it succeeds. JsonException counts lines and
    /// columns from zero, so one is added. An InvalidDataException such as "boat.json: no mast"
    /// names its own file, which is taken to be under models; other exceptions are placed in the
    /// given file.
    /// </summary>
    static IEnumerable<string> Faults(string file, Action<string> read)
    {
        try { read(Path.Combine(Folders.Content, file)); }
        catch (JsonException fault) { return [$"{file}({fault.LineNumber + 1},{fault.BytePositionInLine + 1}): {fault.Message.Split(" LineNumber")[0]}"]; }
        catch (InvalidDataException fault) when (fault.Message.Split(": ", 2) is [var source, var what]) { return [Place("models/" + source, what)]; }
        catch (Exception fault) { return [Place(file, fault.Message)]; }
        return [];
    }

    /// <summary>Messages repeat the entry that cannot be used, or a word of it.</summary>
    static string Place(string file, string what)
    {
        var lines = File.ReadAllLines(Path.Combine(Folders.Content, file));
        // For "there is no part 'mast'" the search is for "mast" in double quotes, otherwise for
        // the whole message.
        var word = what.Split('\'') is [_, var quoted, ..] ? $"\"{quoted}\"" : what;
        var at = Array.FindIndex(lines, line => line.Contains(word) || line.Trim().TrimEnd(',') is { Length: > 1 } entry && what.Contains(entry));
        return $"{file}({Math.Max(0, at) + 1},1): {what}";
    }

    /// <summary>Words that no code asks for, since a misspelled one would have no effect.</summary>
    static IEnumerable<string> Unread(string file)
    {
        string[] lines = File.ReadAllLines(Path.Combine(Folders.Content, file));
        return from line in lines.Index()
               from Match word in WordOrComment().Matches(line.Item)
               where word.Groups[1].Success && !words.Value.Contains(word.Groups[1].Value)
               select $"{file}({line.Index + 1},{word.Index + 1}): nothing reads '{word.Groups[1].Value}'.{Nearest.Hint(word.Groups[1].Value, words.Value)}";
    }

    /// <summary>
    /// Property names reach the JSON readers through parameters with these two names, so
    /// GetProperty("size") makes "size" a known word. The search through the assembly runs once,
    /// when the first word is tested.
    /// </summary>
    static readonly Lazy<HashSet<string>> words =
        new(() => [.. CodeTexts.HandedTo(typeof(Part).Assembly.GetTypes(), name => name is "name" or "propertyName").Select(use => use.Text)]);

    /// <summary>
    /// The comment alternative comes first and swallows the rest of the line without filling the
    /// group. In a line with "size": 1 // "old": 2 only size is found.
    /// </summary>
    [GeneratedRegex(@"//.*|""(\w+)""\s*:")] private static partial Regex WordOrComment();

    static IEnumerable<string> Unknown(string attribute, HashSet<string> known, string kind) =>
        from use in TemplateWords.All
        where use.Name == attribute && !known.Contains(use.Value)
        select $"{use.Place}: there is no {kind} '{use.Value}'.{Nearest.Hint(use.Value, known)}";
}
