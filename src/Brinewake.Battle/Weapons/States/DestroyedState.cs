/*
 * Hurts the sailors serving a gun at the moment it is destroyed, with one attack on all of them,
 * and then stays in this state, as Update returns null.
 */
namespace Brinewake.Battle.Weapons.States;

/// <summary>The gun's destruction damages the sailors who were serving it.</summary>
public sealed class DestroyedState : AbstractWeaponState
{
    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        // ToArray fixes the list of victims before any damage is done; without gunners no attack
        // is performed.
        var gunners = Graph.crewNodes.Where(Served).ToArray();
        if (gunners.Length == 0) return;
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = weapon.OnDestroyCrewDamage,
            damageType = DamageType.ItemBreak,
            targets = gunners,
            owner = weaponNode,
            targetShip = weapon.BaseSlot!.ship,
        });
    }

    bool Served(CrewNode node) =>
        node.crew.currentTask is WeaponSpecialTask { Started: true } task && task.SpecialNode.ContainsDestroyedWeapon(weaponNode);

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime) => null;
}
