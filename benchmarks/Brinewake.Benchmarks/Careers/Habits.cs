namespace Brinewake.Benchmarks.Careers;

/// <summary>The player's fighting style. After two defeats in a row he changes to the one that has worked best recently.</summary>
/// <param name="first">The style that he starts with and keeps while he wins.</param>
sealed class Habits(int first)
{
    const int Remembered = 8;

    readonly List<bool>[] results = [.. Taste.All.Select(_ => new List<bool>())];
    int now = first % Taste.All.Length, lostInARow;

    public Taste Taste => Taste.All[now];

    public void Remember(bool isWon)
    {
        results[now].Add(isWon);
        if (results[now].Count > Remembered) results[now].RemoveAt(0);
        lostInARow = isWon ? 0 : lostInARow + 1;
        if (lostInARow < 2) return;
        lostInARow = 0;
        now = Enumerable.Range(0, results.Length).Where(style => style != now).MaxBy(Hope);
    }

    /// <summary>The estimated chance to win, which is high for styles that he has hardly tried.</summary>
    float Hope(int style) => (results[style].Count(won => won) + 1f) / (results[style].Count + 2);
}
