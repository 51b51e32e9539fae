/*
 * Reports its type and offers no values for its text; CrewBattleAbility does the rest.
 */
namespace Brinewake.Abilities.Crews;

public sealed class FreezeImmunity(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public override CrewAbilityType Type => CrewAbilityType.FreezeImmunity;
    public override string[] GetValuesForLocalization() => [];
}
