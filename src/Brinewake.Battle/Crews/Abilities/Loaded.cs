namespace Brinewake.Battle.Crews.Abilities;

public sealed class Loaded(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public override CrewAbilityType Type => CrewAbilityType.Loaded;
    public override string[] GetValuesForLocalization() => [];
}
