namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>The gun may take a hit instead of a sailor who serves it.</summary>
public sealed class CannoneerShield(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    readonly float chance = Utils.ParseFloat(template.value1);

    public bool TryApply() => Luck.Strikes(chance);
    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(chance)];
}
