namespace Brinewake.Program.Checks;

/// <summary>What a column may name: "an ability of guns", and all there are.</summary>
sealed record Names(string Kind, HashSet<string> All)
{
    public Names(string kind, IEnumerable<AbstractTemplate> rows) : this(kind, [.. rows.Select(row => row.id)]) { }

    public static Names operator +(Names one, Names other) => new($"{one.Kind} or {other.Kind}", [.. one.All, .. other.All]);
}
