namespace Brinewake.Benchmarks.Careers;

/// <summary>How the player likes to fight. After two defeats in a row he turns to what has worked best of late.</summary>
/// <param name="first">The idea that he begins with: who does well with it never tries another.</param>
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
        now = Enumerable.Range(0, results.Length).Where(idea => idea != now).MaxBy(Hope);
    }

    /// <summary>What he hardly knows seems as good as anything.</summary>
    float Hope(int idea) => (results[idea].Count(won => won) + 1f) / (results[idea].Count + 2);
}
