namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>The distance does not reduce the gun's accuracy.</summary>
public sealed class FullAccuracy(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public override string[] GetValuesForLocalization() => [];
}
