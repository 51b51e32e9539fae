namespace Brinewake.Core.Developers;

/// <summary>New cells for a row; null deletes the row. A new row is inserted below the one it resembles.</summary>
public sealed record SheetChange(string Id, IReadOnlyDictionary<string, string>? Cells, string Below = "");
