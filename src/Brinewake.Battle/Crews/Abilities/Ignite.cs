namespace Brinewake.Battle.Crews.Abilities;

public sealed class Ignite(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template), IIgniteAbility
{
    public IgniteAbilityData Data { get; } = new(template.value1);
    public bool TryApply() => Data.TryApply();
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(Data.Cooldown)];
}
