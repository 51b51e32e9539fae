/*
 * Lets MapContainer check that a loaded card fits its region.
 */
namespace Brinewake.Lobby.Campaign.Regions;

public enum CampaignCardType { Region, SupperBoss }
