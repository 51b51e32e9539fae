namespace Brinewake.Core.Missions;

/// <summary>The screen opened by a task's "go" button.</summary>
public enum MissionTargetScreen
{
    [Name("none")] None,
    [Name("lobby")] Lobby,
    [Name("equipment")] Equipment,
    [Name("campaign_regions")] CampaignRegions,
    [Name("skirmish")] Skirmish,
    [Name("campaign")] Campaign,
    [Name("ship")] Ship,
    [Name("ship_upgrade")] ShipUpgrade,
}
