/*
 * Lists the scenes a screen can ask for; SceneBackgroundManager builds the scene key from a
 * member's written name, such as home_Scene, so a changed name needs a scene of the same name.
 */
namespace Brinewake.Lobby.Backgrounds;

/// <summary>The 3D scenes behind the lobby's screens.</summary>
public enum LobbyBackground
{
    [Name("none")] None,
    [Name("home")] Home,
    [Name("equipment")] Equipment,
    [Name("campaign_region")] CampaignRegionMap,
    [Name("campaign_region_generic")] CampaignRegionGenericMap,
    [Name("campaign_global_map")] CampaignGlobalMap,
    [Name("league")] League,
    [Name("skirmish")] Skirmish,
    [Name("campaign_1_0")] CampaignMap1Region0,
    [Name("briefing")] Briefing,
    [Name("find_enemy")] FindEnemy,
    [Name("shipyard")] Shipyard,
    [Name("ship_offer")] ShipOffer,
}
