/*
 * Supplies a damage multiplier for a captain's action point ability, and leaves applying it to the
 * code that reads DamageMult.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class APBurst(AbstractBaseAbilityTemplate template) : CaptainAPAbility(template)
{
    DataParameter damageMult = null!;

    public float DamageMult => damageMult.Get();
    /// <summary>
    /// Without the key the multiplier is 1, which leaves damage as it is.
    /// </summary>
    protected override void ReadParameters(AbilityValues values) => damageMult = values.Parameter("damage_mult", "1");
    public override DataParameter? GetParameter(string paramName) => paramName == "damage_mult" ? damageMult : base.GetParameter(paramName);
    public override string[] GetValuesForLocalization() => [];
}
