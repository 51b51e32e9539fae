/*
 * Matches when the last battle was a won campaign battle whose template is a super boss on the
 * configured map; Setup must store that map first.
 */
namespace Brinewake.Lobby.Shop.Triggers;

/// <summary>Applies in the lobby after a victory over the last opponent of a map.</summary>
public struct CampaignSuperBossWin : IOfferTrigger, IRateTrigger
{
    int mapIndex;

    public void Setup(string value) => mapIndex = TriggerTexts.ReadNumber(value);

    public readonly bool Check() =>
        LobbyUI.DoesInstanceExist() && UserProfile is { isWinLastBattle: true, currentBattleType: BattleType.Campaign }
        && CampaignTemplateList.TryGetValue(UserProfile.lastCampaignBattleTemplateId, out var beaten) && beaten.type == CampaignType.SuperBoss
        && beaten.mapIndex == mapIndex;

    /// <summary>
    /// Compares strictly: for map 2, a player on map 3 has passed and one on map 2 has not.
    /// </summary>
    public readonly bool HasPass() => UserProfile.campaignData?.map > mapIndex;
    public override readonly string ToString() => TriggerTexts.Print(nameof(CampaignSuperBossWin), mapIndex);
}
