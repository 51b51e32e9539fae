using Brinewake.Desktop.Drawing;
using Brinewake.Desktop.Modelling;

namespace Brinewake.Program.Checks;

/// <summary>Every model can be built, every effect can be read, and templates only refer to existing ones.</summary>
sealed class ModelsCheck : IContentCheck
{
    static readonly string models = Path.Combine(Folders.Content, "models"), particles = Path.Combine(Folders.Content, "particles");

    public string Name => "models";

    public IEnumerable<string> Run()
    {
        var files = new ModelFiles(models);
        var effects = Directory.EnumerateFiles(particles).Select(file => Path.GetFileNameWithoutExtension(file)!).ToHashSet();
        return files.Names.AsParallel().SelectMany(name => Faults(name, () => files.Build(name))).AsEnumerable()
            .Concat(effects.SelectMany(name => Faults(name, () => ParticleEmitter.Read(Path.Combine(particles, name + ".json")))))
            .Concat(Unknown("palette", [.. files.Palettes], "palette"))
            .Concat(Unknown("look", effects, "effect"));
    }

    static IEnumerable<string> Faults(string name, Action read)
    {
        try { read(); }
        catch (Exception fault) { return [$"{name}.json: {fault.Message}"]; }
        return [];
    }

    static IEnumerable<string> Unknown(string attribute, HashSet<string> known, string kind) =>
        from use in TemplateWords.All
        where use.Name == attribute && !known.Contains(use.Value)
        select $"{use.Place}: there is no {kind} '{use.Value}'.{Nearest.Hint(use.Value, known)}";
}
