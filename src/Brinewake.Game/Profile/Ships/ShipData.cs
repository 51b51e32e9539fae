namespace Brinewake.Profile.Ships;

/// <summary>A ship of a player, with all that stands on its deck.</summary>
public sealed class ShipData : AbstractData
{
    public EquipSlotData[] slots = [];
    /// <summary>Server time until which the ship lies in repair.</summary>
    public long repairTime;
    public string captain = "";

    public ShipData(string templateId, string id) => (this.templateId, this.id) = (templateId, id);

    protected override void InitData() { }
}
