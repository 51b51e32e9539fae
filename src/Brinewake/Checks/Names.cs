namespace Brinewake.Program.Checks;

/// <summary>The valid names for a column, with a description such as "an ability of guns".</summary>
sealed record Names(string Kind, HashSet<string> All)
{
    public Names(string kind, IEnumerable<AbstractTemplate> rows) : this(kind, [.. rows.Select(row => row.id)]) { }

    /// <summary>The fault of a name that is not among these.</summary>
    public string Miss(string name) => $"'{name}' is no {Kind}.{Nearest.Hint(name, All)}";

    public static Names operator +(Names one, Names other) => new($"{one.Kind} or {other.Kind}", [.. one.All, .. other.All]);
}
