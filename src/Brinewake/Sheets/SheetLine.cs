namespace Brinewake.Program.Sheets;

/// <summary>A line of a sheet as it was written; the first has the number 1.</summary>
sealed record SheetLine(Sheet Sheet, int Number, string[] Cells);
