/*
 * Creates the unit that value1 names where the shot lands and has it join the gun's ship. OnHull
 * asks for the gun to be notified; direct callers of Apply choose for themselves.
 */
namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>A sailor climbs out where the cannonball lands.</summary>
public sealed class SummonCannonball(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    public override int Precedence => 2;
    public override bool TryLoad() => true;
    public override void OnHull(AbstractAttack shot, GraphNode place, float hullDamage) => Apply(place, true);

    public void Apply(GraphNode node, bool notifyWeapon)
    {
        // Nothing is summoned on a sink node.
        if (node.isSink) return;
        var parameters = UserProfile.battleParameters!;
        var profile = IsPlayer ? parameters.playerProfile : parameters.enemyProfile;
        // Upgrades come from the profile of the gun's side; without a profile, null is passed.
        var unit = ItemFactory.CreateItem(Utils.CreateEquipment(Utils.GetTemplateById(template.value1)),
            profile?.GetItemUpgradeInfo(template.value1));
        // The gun is told about the unit only through the callback given to Join.
        Summoning.Join(unit, weapon.BaseSlot!, OwnShip, node, BattleLogic, () => { if (notifyWeapon) weapon.ItemSummoned(unit); });
    }
}
