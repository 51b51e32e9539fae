namespace Brinewake.Program.Checks.Tables;

/// <summary>Checks one kind of entry in the tables. Implementations are found by reflection.</summary>
interface ITableCheck
{
    void Run(CheckedTables tables);
}
