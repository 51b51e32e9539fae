/*
 * Compares the health ratio of a ship or item with a limit, taken from value2 for the ship and
 * from value1 for each item type.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Starts repairs only when the damage is large enough.</summary>
public sealed class RepairLimits : CrewBattleAbility
{
    readonly DataParameter shipHPLimit;
    readonly Dictionary<ItemType, DataParameter> itemsHPLimit;

    public RepairLimits(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1, true);
        (shipHPLimit, itemsHPLimit) = (new(template.value2), values.Keys.ToDictionary(Utils.ParseEnum<ItemType>, values.Parameter));
    }

    public bool HPBelowLimit(Ship ship) => ship.HpRatio <= shipHPLimit.Get();
    /// <summary>
    /// A type without an entry gets limit 1, so it passes even at full health.
    /// </summary>
    public bool HPBelowLimit(AbstractEquipment item) => item.HpRatio <= (itemsHPLimit.GetValueOrDefault(item.Data.Type)?.Get() ?? 1);
}
