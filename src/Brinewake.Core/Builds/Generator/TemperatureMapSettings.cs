namespace Brinewake.Core.Builds.Generator;

/// <summary>Which rows of a deck an item prefers. Items with equal settings share one map.</summary>
public readonly record struct TemperatureMapSettings(
    Line mainLine, MainLineTemperatureStrategy mainLineTemperatureStrategy, int mainLineCustomTemperature,
    OtherLinesTemperatureStrategy otherLinesTemperatureStrategy, int otherLinesTemperatureChange,
    Line zoneLine, int zoneDivider)
{
    public const int MaxTemperature = 5, MinTemperature = 1;
}
