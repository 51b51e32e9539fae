/*
 * Holds one gear piece of a raid ship and copies its type and template id into a new server object
 * on each call.
 */
namespace Brinewake.Lobby.Modes;

public sealed class RaidShipGearData
{
    public GearType type;
    public string templateId = "";

    public ServerRaidShipGearData ToServerData() => new() { type = type, templateId = templateId };
}
