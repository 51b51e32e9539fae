/*
 * Adds no behaviour to CrewBattleAbility and supplies no description values.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class Loaded(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public override string[] GetValuesForLocalization() => [];
}
