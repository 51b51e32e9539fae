using System.Globalization;

namespace Brinewake.Game.Tests;

/// <summary>How often tests with random input run. For more: BRINEWAKE_ROUNDS=100 dotnet test --filter Wandering</summary>
static class Rounds
{
    public static int Or(int usual) =>
        int.TryParse(Environment.GetEnvironmentVariable("BRINEWAKE_ROUNDS"), CultureInfo.InvariantCulture, out var asked) ? asked : usual;
}
