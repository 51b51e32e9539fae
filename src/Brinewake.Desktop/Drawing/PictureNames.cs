using Brinewake.Desktop.Icons;
using Brinewake.Desktop.Modelling;

namespace Brinewake.Desktop.Drawing;

/// <summary>Knows which pictures can be shown, without drawing them: icons, and pictures of models. Can be asked from several threads.</summary>
public sealed class PictureNames
{
    readonly IconSet icons = new(Path.Combine(Folders.Content, "icons"));
    readonly PictureRule[] defaults;

    public PictureNames()
    {
        var models = new ModelFiles(Path.Combine(Folders.Content, "models")).Names.ToHashSet(StringComparer.Ordinal);
        var rules = PictureRule.Read(Path.Combine(Folders.Content, "models", "pictures.json"));
        Known = [.. rules.SelectMany(rule => rule.NamesFor(models)), .. icons.Pictures];
        defaults = Array.FindAll(rules, rule => rule.IsDefault && models.Contains(rule.Model));
    }

    /// <summary>All pictures except icons that templates use directly, and those that show a default.</summary>
    public HashSet<string> Known { get; }

    public bool Has(string picture) => icons.IconFor(picture) != null
        ? icons.HasIconFor(picture) : Known.Contains(picture) || Array.Exists(defaults, rule => rule.ModelOf(picture) != null);
}
