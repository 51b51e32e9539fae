/*
 * Reads how warm the rows of the deck are for an item and combines this with the zone of the same
 * id from EquipLimitSettingsList, which must therefore be loaded first.
 */
using System.Globalization;

namespace Brinewake.Core.Builds.Generator;

public sealed class ItemTemperatureMapTemplate : AbstractTemplate
{
    public TemperatureMapSettings settings;

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        var (mainLine, mainTemperature, action, change) = (Line.None, "", OtherLinesTemperatureStrategy.Same, 0);
        Utils.ReadEnum(row, "main_line_pos", ref mainLine);
        Utils.ReadString(row, "main_line_temp", ref mainTemperature);
        Utils.ReadEnum(row, "other_lines_action", ref action);
        // For other actions the column is not read and the change stays 0.
        if (action is OtherLinesTemperatureStrategy.IncreaseByNumber or OtherLinesTemperatureStrategy.DecreaseByNumber)
            Utils.ReadInt(row, "other_lines_temp", ref change);
        // The column holds a number or a strategy name: a number means Custom and is clamped,
        // while "Max" is parsed as the enum and leaves -1 as the number.
        var custom = int.TryParse(mainTemperature, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number);
        var zone = EquipLimitSettingsList.TryGetValue(id, out var limit) ? limit : null;
        settings = new(mainLine,
            custom ? MainLineTemperatureStrategy.Custom : Utils.ParseEnum<MainLineTemperatureStrategy>(mainTemperature),
            custom ? Math.Clamp(number, TemperatureMapSettings.MinTemperature, TemperatureMapSettings.MaxTemperature) : -1,
            action, change, zone?.position ?? Line.None, zone?.size ?? 0);
    }
}
