using System.Globalization;

namespace Brinewake.Game.Tests.Abilities;

/// <summary>Creates one test case per ability, with an action and the expected result.</summary>
public static class AbilityTable
{
    public static TestCaseData Row<T>(string expected, Func<Arena, string> play, string? captain = null, string deck = Arena.Deck) =>
        new TestCaseData(play, expected, captain, deck).SetName("{m}." + typeof(T).Name);

    public static void Check(Func<Arena, string> play, string expected, string? captain, string deck)
    {
        using var arena = new Arena(captain, deck, deck);
        Assert.That(play(arena), Is.EqualTo(expected));
    }

    public static string Show(params object?[] values) =>
        string.Join(' ', values.Select(value => value is float number
            ? MathF.Round(number, 3).ToString(CultureInfo.InvariantCulture) : Convert.ToString(value, CultureInfo.InvariantCulture)));

    /// <summary>Asks a yes-or-no question several times and returns one digit per answer.</summary>
    public static string Ask(int times, Func<bool> question) => string.Concat(Enumerable.Range(0, times).Select(_ => question() ? '1' : '0'));
}
