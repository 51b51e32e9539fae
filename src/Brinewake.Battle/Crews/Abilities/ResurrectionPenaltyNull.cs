namespace Brinewake.Battle.Crews.Abilities;

public sealed class ResurrectionPenaltyNull(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public override CrewAbilityType Type => CrewAbilityType.ResurrectionPenaltyNull;
    public override string[] GetValuesForLocalization() => [];
}
