/*
 * Adds item ids and their damage multipliers to the piercing ability of an equipment. Equipment
 * without such an ability is left alone, except a machine gun, which receives one first.
 * RemoveFrom is empty, so the additions stay.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Lets shots pass through additional kinds of items. The bullets of a machine gun need no other ability for it.</summary>
public sealed class PierceMod : AbstractInstantAbility
{
    readonly string[] pierceableItems;
    readonly Dictionary<string, DataParameter> damageReduction;

    public PierceMod(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        pierceableItems = values.List("items");
        damageReduction = PierceMults.Read(values, pierceableItems);
    }

    public override void ApplyTo(Ship ship) { }
    public override void RemoveFrom(Ship ship) { }
    public override void RemoveFrom(AbstractEquipment equipment) { }

    public override void ApplyTo(AbstractEquipment equipment)
    {
        // Comes before the lookup below, which then finds the new ability. A second mod on the
        // same gun finds it too and merely extends it.
        if (equipment is Machinegun && equipment.GetBattleAbility<IPierceShotAbility>() == null) equipment.AddAbility(new MachinegunPierce(template));
        if (equipment.GetBattleAbility<IPierceShotAbility>() is not { } pierce) return;
        pierce.AddPierceableObstacles(pierceableItems);
        pierce.AddDamageMults(damageReduction);
    }

    public override string[] GetValuesForLocalization() => [ItemNames.Join(pierceableItems)];
}
