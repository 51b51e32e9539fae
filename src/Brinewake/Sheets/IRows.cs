namespace Brinewake.Program.Sheets;

/// <summary>Makes the rows of a data file that are more than a copy of their sheet. A new class is found by itself.</summary>
interface IRows
{
    /// <summary>The data file, without extension.</summary>
    string File { get; }
    IEnumerable<Row> Make();
}
