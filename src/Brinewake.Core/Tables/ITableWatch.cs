namespace Brinewake.Core.Tables;

/// <summary>
/// Follows the game while it reads its tables. Only checks add one to the services of their world: they want every fault, while a game stops at the
/// first.
/// </summary>
public interface ITableWatch
{
    /// <summary>The next row is about to be read; the first is number 1.</summary>
    void Begin(int row);
    /// <summary>The game looks for this column of the row, or for this key in one of its texts.</summary>
    void Ask(string name);
    /// <summary>The row cannot be read and is left out.</summary>
    void Refuse(Exception fault);

    static ITableWatch? Current => World.Current.Services.Find(typeof(ITableWatch)) as ITableWatch;
}
