/*
 * Pairs the id of an owned piece with its template, which is looked up on construction.
 */
namespace Brinewake.Core.Gear;

/// <summary>A piece of gear the player owns.</summary>
public sealed class ShipGearData
{
    public string id, templateId;
    public ShipGearTemplate template = null!;

    public ShipGearData(string id, string templateId)
    {
        (this.id, this.templateId) = (id, templateId);
        Init();
    }

    /// <summary>
    /// Must run again if templateId changes, or template still shows the old row.
    /// </summary>
    public void Init() => template = ShipGearList.Get(templateId)!;

    public ServerShipGearData ToServerData() => new(id, templateId);
}
