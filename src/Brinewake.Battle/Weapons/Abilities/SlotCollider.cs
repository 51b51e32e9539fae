namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>The gun blocks shots with one additional cell.</summary>
public sealed class SlotCollider(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public Side Slot { get; } = Utils.ParseEnum<Side>(template.value1);
    public override string[] GetValuesForLocalization() => [];
}
