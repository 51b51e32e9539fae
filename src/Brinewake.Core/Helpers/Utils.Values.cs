namespace Brinewake.Core.Helpers;

/// <summary>Prices, and bonuses added to values. Halves are rounded to the nearest even number.</summary>
public static partial class Utils
{
    /// <summary>The share of the full price that corresponds to the remaining time.</summary>
    public static int CalculatePriceForInstantOperationEnd(float timeLeft, float fullTime, int fullPrice) =>
        timeLeft <= 0 ? 0 : fullTime <= 0 ? fullPrice : (int)MathF.Ceiling(timeLeft / fullTime * fullPrice);

    /// <summary>Slots beyond the end of the list cost as much as the last one.</summary>
    public static int GetShipyardSlotPrice(int slotIndex)
    {
        var prices = GameParameters.shipyardSlotPriceArray!;
        return prices[Math.Min(slotIndex, prices.Length - 1)];
    }

    public static int GetSaveStreakPrice(int streakValue) => Math.Max(1, streakValue * GameParameters.saveSkirmishStreakPrice);

    public static int GetEnemyRandomItemLevel(int playerLevel, AbstractTemplate template)
    {
        var lowest = Math.Max(1, template.levelRequired);
        return playerLevel < lowest ? playerLevel : Random(lowest, playerLevel + 1);
    }

    public static int GetLeagueDefeatPoints(float hpPercent) => 1;

    /// <summary>The server's numbering leaves out every fifth slot.</summary>
    public static int BonusSlotIndexServer2Client(int index) => index + index / 4;
    public static int BonusSlotIndexClient2Server(int index) => index - index / 5;

    /// <param name="accuracy">Number of decimals, 1 to 5.</param>
    public static float RoundFloat(float value, int accuracy)
    {
        var scale = MathF.Pow(10, Math.Clamp(accuracy, 1, 5));
        return (float)Math.Round(value * scale) / scale;
    }

    public static float AddValue(float variable, DataParameter value) => value.IsValuePercent ? variable * (1 + value.Get()) : variable + value.Get();
    public static int AddValue(int variable, DataParameter value) =>
        AddValue(variable, value.IsValuePercent ? value.Get() * 100 : value.Get(), value.IsValuePercent);

    // In the overloads below, 25 means 25 %.
    public static float AddValue(float variable, float value, bool isPercent) => isPercent ? variable * (100 + value) / 100 : variable + value;
    public static int AddValue(int variable, float value, bool isPercent) =>
        isPercent ? (int)Math.Round((100 + value) * variable / 100) : (int)(variable + value);
}
