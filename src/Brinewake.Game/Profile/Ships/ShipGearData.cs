namespace Brinewake.Profile.Ships;

/// <summary>A piece of gear the player owns.</summary>
public sealed class ShipGearData(string id, string templateId)
{
    public string id = id, templateId = templateId;
}
