/*
 * Names how the other lines differ from the main line; the two ByNumber actions take their amount
 * from the table row.
 */
namespace Brinewake.Core.Builds.Generator;

public enum OtherLinesTemperatureStrategy
{
    [Name("IncreaseByNumber")] IncreaseByNumber,
    [Name("IncreaseBySize")] IncreaseBySize,
    [Name("IncreaseByZone")] IncreaseByZone,
    [Name("Same")] Same,
    [Name("DecreaseByNumber")] DecreaseByNumber,
    [Name("DecreaseBySize")] DecreaseBySize,
    [Name("DecreaseByZone")] DecreaseByZone,
}
