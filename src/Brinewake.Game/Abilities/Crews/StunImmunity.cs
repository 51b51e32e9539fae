/*
 * Reports its type and offers no values for its text; CrewBattleAbility does the rest.
 */
namespace Brinewake.Abilities.Crews;

public sealed class StunImmunity(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public override CrewAbilityType Type => CrewAbilityType.StunImmunity;
    public override string[] GetValuesForLocalization() => [];
}
