/*
 * Works by its presence alone: Resurection skips its penalties for a sailor who has it.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class ResurrectionPenaltyNull(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public override string[] GetValuesForLocalization() => [];
}
