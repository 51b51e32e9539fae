using Brinewake.Desktop.Modelling;

namespace Brinewake.Desktop.Drawing;

/// <summary>How to render pictures whose names match: which model, from which side, and which part of it.</summary>
sealed record PictureRule(string Name, string Model, Vector2 Turn, Vector3 Middle, float Size, bool Front)
{
    public static PictureRule[] Read(string file)
    {
        using var read = JsonFile.Read(file);
        return [.. read.RootElement.EnumerateArray().Select(entry => new Part(entry)).Select(entry => new PictureRule(
            entry.Text("name", "*"), entry.Text("model", "*"), entry.Pair("turn", new(41, 29)) * (MathF.PI / 180), entry.Vector("at"),
                entry.Number("size", 0), entry.Flag("front", false)))];
    }

    /// <summary>Whether all pictures that match show the same model.</summary>
    public bool IsDefault => Name.Contains('*') && !Model.Contains('*');

    /// <summary>The names of the pictures that this rule makes of some models.</summary>
    public IEnumerable<string> NamesFor(IReadOnlySet<string> models)
    {
        if (!Model.Contains('*')) return Name.Contains('*') || !models.Contains(Model) ? [] : [Name];
        var reverse = this with { Name = Model, Model = Name };
        return models.Select(reverse.ModelOf).OfType<string>();
    }

    /// <summary>The model for a picture's name, or null if the rule does not match. A star stands for any text.</summary>
    public string? ModelOf(string name)
    {
        var star = Name.IndexOf('*');
        if (star < 0) return name == Name ? Model : null;
        var (start, end) = (Name[..star], Name[(star + 1)..]);
        return name.Length >= start.Length + end.Length && name.StartsWith(start) && name.EndsWith(end)
            ? Model.Replace("*", name[start.Length..^end.Length]) : null;
    }
}
