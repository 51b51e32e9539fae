/*
 * Pairs an offset with a whole-number temperature, for use in ItemSettings.
 */
namespace Brinewake.Battle.Items;

public sealed class TemperaturePoint
{
    public Vector2 offset;
    public int temperature;
}
