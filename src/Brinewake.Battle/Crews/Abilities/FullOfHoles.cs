namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Straight shots may pass through the sailor; shots from above may do more damage.</summary>
public sealed class FullOfHoles(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    readonly float chance = Utils.ParseFloat(template.value1);

    public float TopAttackDamageMult { get; } = Utils.ParseFloat(template.value2);
    public bool TryApply() => Luck.Value < chance;
    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(chance)];
}
