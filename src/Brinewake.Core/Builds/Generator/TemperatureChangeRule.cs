/*
 * Reads one signed temperature change from a table row, the number giving its size and the change
 * column its direction, so that 2 with Decrease becomes -2 and an unknown direction raises
 * BadDataException.
 */
namespace Brinewake.Core.Builds.Generator;

/// <summary>How a placed item changes the temperature of the cells beside it.</summary>
public sealed class TemperatureChangeRule : AbstractTemplate
{
    public int temperatureChange;

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        Utils.ReadInt(row, "number", ref temperatureChange);
        var change = row.GetValueOrDefault("change", "");
        if (!Utils.TryParseEnum<ChangesType>(change, out var type))
            throw new BadDataException($"Неизвестное правило изменения температуры {change}.");
        if (type == ChangesType.Decrease) temperatureChange = -temperatureChange;
    }
}
