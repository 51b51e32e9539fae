/*
 * Bundles parameter modifiers, listed by id in the template, and passes every apply and remove
 * call on to all of them in order. The parts are created together with the pack, so an unusable id
 * already fails at construction. Their own CanBeAppliedTo is not asked.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Changes several parameters at once. Only the filter of this ability applies, not those of its parts.</summary>
public sealed class ParamsPackModAbility(AbstractBaseAbilityTemplate template) : AbstractInstantAbility(template)
{
    readonly ParamModAbility[] abilities = Array.ConvertAll(new AbilityValues(template.value1).List("abilities"), Create);

    static ParamModAbility Create(string id)
    {
        // The first list that contains the id wins, so an id present in two lists resolves to the
        // earlier one. The faction list comes last and is read without a check.
        AbstractBaseAbilityTemplate row =
            ShipAbilityTemplateList.Contains(id) ? ShipAbilityTemplateList.Get(id)
            : CrewAbilityTemplateList.Contains(id) ? CrewAbilityTemplateList.Get(id)
            : WeaponAbilityTemplateList.Contains(id) ? WeaponAbilityTemplateList.Get(id)
            : ShieldAbilityTemplateList.Contains(id) ? ShieldAbilityTemplateList.Get(id)
            : FactionAbilityTemplateList.Get(id);
        // The row must describe a parameter modifier, or the cast throws.
        return (ParamModAbility)row.Create();
    }

    public override void ApplyTo(Ship ship) => Array.ForEach(abilities, ability => ability.ApplyTo(ship));
    public override void ApplyTo(AbstractEquipment equipment) => Array.ForEach(abilities, ability => ability.ApplyTo(equipment));
    public override void RemoveFrom(Ship ship) => Array.ForEach(abilities, ability => ability.RemoveFrom(ship));
    public override void RemoveFrom(AbstractEquipment equipment) => Array.ForEach(abilities, ability => ability.RemoveFrom(equipment));
    public override string[] GetValuesForLocalization() => [.. abilities.SelectMany(ability => ability.GetValuesForLocalization())];
}
