/*
 * Pairs a temperature with the offset it belongs to.
 */
namespace Brinewake.Battle.Settings;

public sealed class TemperaturePoint
{
    public Vector2 offset;
    public int temperature;
}
