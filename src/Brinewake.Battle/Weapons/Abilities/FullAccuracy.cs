namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>Distance does not spoil the gun's aim.</summary>
public sealed class FullAccuracy(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public override string[] GetValuesForLocalization() => [];
}
