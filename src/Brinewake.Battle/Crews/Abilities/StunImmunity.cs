/*
 * Has no behaviour of its own; Crew.Stun checks for its presence.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class StunImmunity(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public override string[] GetValuesForLocalization() => [];
}
