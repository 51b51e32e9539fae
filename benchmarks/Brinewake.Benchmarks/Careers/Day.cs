/*
 * Holds the totals of one simulated day and formats them as a table row; the widths in ToString
 * must match the columns of Head.
 */
namespace Brinewake.Benchmarks.Careers;

/// <summary>The results of one day of play.</summary>
sealed record Day(int Number, int Fights, int Wins, int Sunk, int Level, int Rating, int SoftEarned, int SoftSpent, int SoftLeft, int HardEarned,
    int HardSpent, int HardLeft, int Upgrades, string Ship, bool IsSavingForShip, string[] Opened)
{
    const int Shown = 12;

    public const string Head =
        "day battles   won  sunk level rating   coins earned spent   left    gems earned spent left  upgrades ship                new";

    public override string ToString() =>
        $"{Number,3}{Fights,8}{Share(Wins)}{Share(Sunk)}{Level,6}{Rating,7}{SoftEarned,15}{SoftSpent,6}{SoftLeft,7}{HardEarned,15}{HardSpent,6}{HardLeft,5}{Upgrades,10} {Ship,-20}{string.Join(' ', Opened.Take(Shown))}{(Opened.Length > Shown ? " …" : "")}";

    /// <summary>
    /// Integer division rounds down, so 7 of 9 gives 77 %. Both results are six characters wide,
    /// which keeps the columns aligned on days without battles.
    /// </summary>
    string Share(int count) => Fights == 0 ? "     -" : $"{100 * count / Fights,4} %";
}
