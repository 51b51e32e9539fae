/*
 * Switches a badge on when at least one enabled check finds something to do for the current ship
 * or the player's gear; the flags choose the checks, and KeepShowing is given Check to run.
 */
namespace Brinewake.Lobby.Gear;

/// <summary>A badge on the gear button, shown while there is something to do.</summary>
public sealed class ShipGearButtonNotificator : Component
{
    const int FusedAtOnce = 3;

    public required SceneObject notificator;
    public bool isCheckNotBoughtSlots, isCheckEmptySlots, isCheckFuse;

    static ProfileData Profile => UserProfile.Instance;
    /// <summary>
    /// Looked up at each use, so a change of ship is noticed at the next check.
    /// </summary>
    static ShipData shipData => Profile.GetCurrentShip()!;
    static ShipUpgradeData shipUpgradeData => Profile.GetShipUpgradeData(shipData.templateId);

    protected override void OnEnabled() => this.KeepShowing(Check);

    public void Check() => notificator.Active = isCheckNotBoughtSlots && CanUnlock() || isCheckEmptySlots && CanFill() || isCheckFuse && CanFuse();

    /// <summary>
    /// Enough points are not sufficient: some slot must still be locked.
    /// </summary>
    static bool CanUnlock() =>
        shipUpgradeData.GetRemainingGearPoints() >= GameParameters.shipGearSlotPrice
        && Enum.GetValues<GearType>().Any(type => !shipUpgradeData.IsGearSlotUnlocked(type));

    /// <summary>
    /// The spare piece must fit the very type whose slot is unlocked and empty, and no ship may be
    /// wearing it.
    /// </summary>
    static bool CanFill() => Enum.GetValues<GearType>().Any(type => shipUpgradeData.IsGearSlotUnlocked(type) && !shipData.HasGearInSlot(type)
        && Profile.shipGear.Exists(gear => gear.template.GearType == type && !Profile.IsGearOnSomeShip(gear.id)));

    /// <summary>
    /// Counts equal templates: two of one and two of another are four pieces but no match. Worn
    /// pieces count as well.
    /// </summary>
    static bool CanFuse() =>
        Profile.shipGear.Where(gear => gear.template.rarity != GearRarity.Legendary).GroupBy(gear => gear.templateId)
            .Any(same => same.Count() >= FusedAtOnce);
}
