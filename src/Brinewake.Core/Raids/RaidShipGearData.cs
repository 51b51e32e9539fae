/*
 * Pairs a gear type with the template id of its piece.
 */
namespace Brinewake.Core.Raids;

public sealed class RaidShipGearData
{
    public GearType type;
    public string templateId = "";

    public ServerRaidShipGearData ToServerData() => new() { type = type, templateId = templateId };
}
