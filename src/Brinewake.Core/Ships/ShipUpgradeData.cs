namespace Brinewake.Core.Ships;

/// <summary>The level and gear slots shared by all the player's ships of one template.</summary>
public sealed class ShipUpgradeData : AbstractData
{
    public int level, gearSlots;
    /// <summary>A placeholder: the player has no record for this ship.</summary>
    public bool fake;

    public ShipUpgradeData(string templateId, int level, int gearSlots) =>
        (this.templateId, this.level, this.gearSlots) = (templateId, level, gearSlots);

    protected override void InitData() { }

    public void SetGearSlotValue(int index, bool value) => gearSlots = GearSlots.Set(gearSlots, index, value);
    public bool IsGearSlotUnlocked(GearType gearType) => IsGearSlotUnlocked((int)gearType);
    public bool IsGearSlotUnlocked(int index) => GearSlots.Has(gearSlots, index);
    public int GetUnlockedGearSlotsCount() => GearSlots.Count(gearSlots);
    public int GetMaxGearPoints() => ShipUpgradeList.GetMaxGearPoints(templateId, level);
    public int GetRemainingGearPoints() => GetMaxGearPoints() - GetUnlockedGearSlotsCount() * GameParameters.shipGearSlotPrice;

    public ServerShipUpgradeData ToServerData() => new(templateId) { level = level, gearSlots = gearSlots };
}
