/*
 * Chooses the class of a battle item from its data and creates it. CreateItemForCard sorts by the
 * data's type into sailors, guns and the rest. The three methods it calls then pick the concrete
 * class, by the template's type for sailors and guns and by the data's own type for the rest. The
 * shorter methods do the same with null as the slot.
 */
namespace Brinewake.Battle.Items;

public static class ItemFactory
{
    public static AbstractEquipment CreateItem(AbstractEquipmentData data, ItemUpgradeInfo? upgrades) => CreateItemForCard(null, data, upgrades);
    public static Weapon CreateWeapon(WeaponData data, ItemUpgradeInfo? upgrades) => CreateWeaponForCard(null, data, upgrades);
    public static Crew CreateCrew(CrewData data, ItemUpgradeInfo? upgrades) => CreateCrewForCard(null, data, upgrades);
    public static AbstractEquipment CreateUtilityItem(AbstractEquipmentData data, ItemUpgradeInfo? upgrades) =>
        CreateUtilityItemForCard(null, data, upgrades);

    /// <summary>
    /// A WeaponData whose template says Hook, for example, goes on to CreateWeaponForCard and comes
    /// back as a BoardingHook. Data that is neither crew nor weapon is left to
    /// CreateUtilityItemForCard, which rejects types it does not know.
    /// </summary>
    public static AbstractEquipment CreateItemForCard(Slot? slot, AbstractEquipmentData data, ItemUpgradeInfo? upgrades) => data switch
    {
        CrewData crew => CreateCrewForCard(slot, crew, upgrades),
        WeaponData weapon => CreateWeaponForCard(slot, weapon, upgrades),
        _ => CreateUtilityItemForCard(slot, data, upgrades),
    };

    /// <summary>
    /// A type without an entry becomes a plain Weapon, so only types with a class of their own need
    /// one.
    /// </summary>
    public static Weapon CreateWeaponForCard(Slot? slot, WeaponData data, ItemUpgradeInfo? upgrades) => data.template.weaponType switch
    {
        WeaponType.Hook => new BoardingHook(slot, data, upgrades),
        WeaponType.Machinegun => new Machinegun(slot, data, upgrades),
        WeaponType.Flamethrower => new Flamethrower(slot, data, upgrades),
        WeaponType.RocketLauncher => new RocketLauncher(slot, data, upgrades),
        WeaponType.SkeletonLauncher => new SkeletonLauncher(slot, data, upgrades),
        WeaponType.AntiProjectile => new AntiProjectileCannon(slot, data, upgrades),
        _ => new Weapon(slot, data, upgrades),
    };

    /// <summary>
    /// Unlike guns, sailors have no default class: a new crew type throws until it is listed.
    /// </summary>
    public static Crew CreateCrewForCard(Slot? slot, CrewData data, ItemUpgradeInfo? upgrades) => data.template.type switch
    {
        CrewType.Basic or CrewType.Cannibal or CrewType.Skeleton => new Crew(slot, data, upgrades),
        CrewType.Sniper => new Sniper(slot, data, upgrades),
        CrewType.Bomber => new Bomber(slot, data, upgrades),
        CrewType.Kamikaze => new Kamikaze(slot, data, upgrades),
        CrewType.Captain => new Captain(slot, data, upgrades),
        var type => throw new NotImplementedException($"Crew type {type}"),
    };

    public static AbstractEquipment CreateUtilityItemForCard(Slot? slot, AbstractEquipmentData data, ItemUpgradeInfo? upgrades) => data switch
    {
        ShieldData shield => new Shield(slot, shield, upgrades),
        ShieldAboveData shield => new ShieldAbove(slot, shield, upgrades),
        ExplosiveBarrelData barrel => new ExplosiveBarrel(slot, barrel, upgrades),
        RumBarrelData barrel => new RumBarrel(slot, barrel, upgrades),
        SpikesData spikes => new Spikes(slot, spikes, upgrades),
        _ => throw new ArgumentException($"Unknown data type {data.Type}"),
    };
}
