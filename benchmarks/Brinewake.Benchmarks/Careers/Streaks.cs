namespace Brinewake.Benchmarks.Careers;

static class Streaks
{
    /// <param name="results">Whether each battle was won, in order.</param>
    public static int MostLostInARow(this IEnumerable<bool> results) =>
        results.Aggregate((Now: 0, Most: 0), (row, won) => won ? (0, row.Most) : (row.Now + 1, Math.Max(row.Most, row.Now + 1))).Most;
}
