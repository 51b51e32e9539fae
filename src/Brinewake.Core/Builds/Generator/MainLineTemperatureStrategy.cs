/*
 * Names the ways to set the main line's temperature; Custom takes a number.
 */
namespace Brinewake.Core.Builds.Generator;

public enum MainLineTemperatureStrategy
{
    [Name("Min")] Min,
    [Name("Max")] Max,
    [Name("MaxDivSize")] MaxDivSize,
    [Name("Custom")] Custom,
}
