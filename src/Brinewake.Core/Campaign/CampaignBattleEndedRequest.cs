/*
 * Closes the campaign battle that CampaignStartBattleRequest opened in the container. End removes
 * the amulets, books the reward and sends the battle event after both outcomes. On a victory
 * Advance first draws the stage's reward, moves the player on and forgets the stage, so it needs
 * currentCampaignTemplate and lastEnemy from the start request.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Campaign;

/// <summary>Ends a campaign battle. Only a victory advances the player; after a defeat the same enemy waits.</summary>
public sealed class CampaignBattleEndedRequest(bool victory, BattleStatisticsData stats)
    : BattleCompleteRequest("CampaignBattleEndedRequest", victory, stats)
{
    [JsonConstructor] CampaignBattleEndedRequest() : this(false, new()) { }

    protected override BaseResponse End(SimulatorProfileContainer container)
    {
        var (profile, reward) = (container.profile, new ServerReward());
        var answer = new CampaignBattleEndedResponse { reward = reward };
        // Has to come before Advance, which empties currentCampaignTemplate, as the event sent
        // below takes stats.
        stats.campaignTemplateId = container.currentCampaignTemplate;
        if (victory) Advance(container, answer);
        if (victory && GameParameters.damageShipInCampaign) RestoreShips(profile, answer);
        RemoveAllAmulets(profile, ServerAmuletStorageType.Default);
        // After a defeat the reward is passed on without a draw from the stage, under the
        // LoseBattle tag.
        profile.AddReward(reward, [RewardSourceTag.Battle, RewardSourceTag.Campaign,
            victory ? RewardSourceTag.WinBattle : RewardSourceTag.LoseBattle]);
        ServerEventsManager.SendBattleEvent(victory, stats, ServerBattleType.Campaign);
        return answer;
    }

    static void Advance(SimulatorProfileContainer container, CampaignBattleEndedResponse answer)
    {
        var (profile, enemy) = (container.profile, container.lastEnemy!);
        if (!CampaignTemplateList.TryGetValue(container.currentCampaignTemplate, out var stage))
            throw new InvalidOperationException("No battle of the campaign has begun");
        RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(stage.rewardId), profile, answer.reward,
            enemy.GetShip(enemy.activeShip)!.templateId);
        // The answer and the profile share this object, so the answer shows the position after the
        // update.
        var position = answer.campaignData = profile.campaignData!;
        position.AfterVictoryBattleUpdate();
        container.currentCampaignTemplate = "";
        profile.campaignRegion = position.region;
        if (stage.type is CampaignType.Boss or CampaignType.SuperBoss)
            ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.UnlockCampaignRegion);
    }
}
