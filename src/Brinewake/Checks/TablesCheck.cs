using System.Runtime.ExceptionServices;
using Brinewake.Program.Checks.Tables;
using Brinewake.Program.Sheets;

namespace Brinewake.Program.Checks;

/// <summary>Tables: the game can read every row, and everything that a row names exists.</summary>
sealed class TablesCheck : IContentCheck
{
    public string Name => "tables";

    public IEnumerable<string> Run() => FaultsOf(new Workbook());

    public static IReadOnlyCollection<string> FaultsOf(Workbook book)
    {
        using var tables = CheckedTables.Of(book);
        var checks = typeof(ITableCheck).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(ITableCheck)));
        ExceptionDispatchInfo? broken = null;
        foreach (var type in checks)
            try { ((ITableCheck)Activator.CreateInstance(type)!).Run(tables); }
            catch (Exception fault) { broken ??= ExceptionDispatchInfo.Capture(fault); }
        // Wrong rows can leave a check without what it works with. Then those have to be mended first.
        if (book.Faults.Count == 0) broken?.Throw();
        return book.Faults;
    }
}
