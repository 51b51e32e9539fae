/*
 * Decides by chance whether an attack of the configured kind counts as a headshot.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class Headshot(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public enum AttackType
    {
        [Name("any")] Any,
        [Name("melee")] Melee,
        [Name("range")] Range,
    }

    readonly float chance = Utils.ParseFloat(template.value1);
    readonly AttackType attackType = Utils.ParseEnum<AttackType>(template.value2);

    /// <summary>
    /// Any accepts every kind; a mismatch is refused before the roll, so it draws no luck.
    /// </summary>
    public bool TryApply(AttackType attackType) => (this.attackType == AttackType.Any || this.attackType == attackType) && Luck.Strikes(chance);
    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(chance)];
}
