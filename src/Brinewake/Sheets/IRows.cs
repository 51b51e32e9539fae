namespace Brinewake.Program.Sheets;

/// <summary>Creates the rows of a data file that are not just copied from its sheet. Implementations are found by reflection.</summary>
interface IRows
{
    /// <summary>The name of the data file, without extension.</summary>
    string File { get; }
    IEnumerable<Row> Make(Workbook book);
}
