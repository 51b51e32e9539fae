namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>The gun stops shots with one cell more.</summary>
public sealed class SlotCollider(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public Side Slot { get; } = Utils.ParseEnum<Side>(template.value1);
    public override string[] GetValuesForLocalization() => [];
}
