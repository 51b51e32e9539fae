namespace Brinewake.Core.Screens;

/// <summary>The screens of the lobby. One is shown at a time.</summary>
public enum LobbyScreen
{
    [Name("")] None,
    [Name("home")] Home,
    [Name("equipment")] Equipment,
    [Name("campaign")] Campaign,
    [Name("ship")] Ship,
    [Name("ship_upgrade")] ShipUpgrade,
    [Name("briefing")] Briefing,
    [Name("campaign_briefing")] CampaignBriefing,
    [Name("find_enemy")] FindEnemy,
    [Name("equipment_preview")] EquipmentPreview,
    [Name("ship_gear")] ShipGear,
    [Name("ship_offer")] ShipOffer,
}
