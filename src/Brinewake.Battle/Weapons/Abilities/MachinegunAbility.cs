/*
 * Parses the neighbour attack chance from value1; Machinegun copies it in AfterInit.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class MachinegunAbility(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public float NeighbourAttackChance { get; set; } = Utils.ParseFloat(template.value1);
}
