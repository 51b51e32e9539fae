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

    public bool Has(string picture) => IsMeant(picture) || icons.IconFor(picture) == null && HasDefault(picture, forAll: true);

    /// <summary>Whether the name is one that somebody has chosen a picture for. Otherwise a misspelled avatar would count as that of a stranger.</summary>
    public bool IsMeant(string picture) => icons.IconFor(picture) != null
        ? icons.HasIconFor(picture) : Known.Contains(picture) || HasDefault(picture, forAll: false);

    /// <param name="forAll">Whether a default for a whole folder counts.</param>
    bool HasDefault(string picture, bool forAll) =>
        Array.Exists(defaults, rule => (forAll || !rule.Name.EndsWith("/*", StringComparison.Ordinal)) && rule.ModelOf(picture) != null);
}
