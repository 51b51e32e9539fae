namespace Brinewake.Core.Developers;

/// <summary>New cells for a row; none take it away. A row that is new stands below the one it is like.</summary>
public sealed record SheetChange(string Id, IReadOnlyDictionary<string, string>? Cells, string Below = "");
