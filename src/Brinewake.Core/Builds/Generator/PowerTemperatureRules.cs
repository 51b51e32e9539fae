/*
 * Reads one row into three rules that share the same sides and the same sign, and differ in their
 * number. ShipPowerGenerator applies them to the neighbours of a shield.
 */
namespace Brinewake.Core.Builds.Generator;

/// <summary>How an item attracts or repels crew, shields and guns beside it.</summary>
public sealed class PowerTemperatureRules : AbstractTemplate
{
    public readonly record struct Rule(Side[] sides, int powerChange);

    public Rule crewRule, shieldsRule, cannonsRule;

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        Side[] sides = [];
        var type = ChangesType.Increase;
        Utils.ReadEnumArray(row, "crew_map_directions", ref sides);
        Utils.ReadEnum(row, "crew_map_change", ref type);
        // All is replaced by the single sides, because a rule is matched by looking for one side
        // in this array.
        if (sides.Contains(Side.All)) sides = [.. Utils.GetEnumValues<Side>().Where(side => side is not (Side.None or Side.All))];
        (crewRule, shieldsRule, cannonsRule) = (Read("crew"), Read("shields"), Read("cannons"));

        Rule Read(string kind)
        {
            var number = 0;
            Utils.ReadInt(row, kind + "_map_number", ref number);
            // With Decrease, a number of 5 becomes -5 and repels.
            return new(sides, type == ChangesType.Increase ? number : -number);
        }
    }
}
