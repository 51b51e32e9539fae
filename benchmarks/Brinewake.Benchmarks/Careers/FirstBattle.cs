namespace Brinewake.Benchmarks.Careers;

/// <summary>One of a player's first battles: what he could buy before it, how it ended, and what was new after it.</summary>
sealed record FirstBattle(int Number, int Minute, int Level, int Coins, string[] Choices, string[] Taken, string Opponent, Fight Fight, string[] New)
{
    const int Shown = 8;

    public const string Head =
        "| battle | minute | level | coins | could buy | took | opponent | result | new |\n|---|---|---|---|---|---|---|---|---|";

    public override string ToString() =>
        $"| {Number} | {Minute} | {Level} | {Coins} | {List(Choices)} | {List(Taken)} | {Opponent} | {(Fight.IsWon ? "won" : "lost")}, {Fight.Outcome.end} | {List(New)} |";

    static string List(string[] things) => string.Join(", ", things.Take(Shown)) + (things.Length > Shown ? " …" : "");
}
