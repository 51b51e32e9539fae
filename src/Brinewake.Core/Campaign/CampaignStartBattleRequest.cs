/*
 * Opens the battle for the stage at the player's position. It leaves the stage id and the enemy in
 * the container. CampaignBattleEndedRequest later works from both.
 */
namespace Brinewake.Core.Campaign;

/// <summary>Starts the battle at the player's current place on the map.</summary>
public sealed class CampaignStartBattleRequest() : BaseStartBattleRequest("CampaignStartBattleRequest")
{
    protected override BaseResponse Start(SimulatorProfileContainer container)
    {
        var (profile, answer) = (container.profile, new BaseStartBattleResponse());
        // Runs first because it throws if no stage is found, before the container is changed.
        var stage = FindStage(profile.campaignData);
        container.currentBattleType = BattleType.Campaign;
        container.currentCampaignTemplate = stage.id;
        // A stage without an equipment template gets a random enemy.
        container.lastEnemy = answer.enemy = stage.equipmentTemplateId.Length > 0
            ? ServerSimulator.CreateCampaignEnemy(stage.equipmentTemplateId)
            : ServerSimulator.CreateRandomEnemy(1, -1);
        if (GameParameters.damageShipInCampaign) DamageShips(container, answer);
        ValidateTrialBattle(container, [profile.activeShip], answer);
        return answer;
    }

    static CampaignTemplate FindStage(ServerCampaignData? at) =>
        (at == null ? null : CampaignTemplateList.GetTemplateByParameters(at.map, at.region, at.waypoint))
        ?? throw new InvalidOperationException($"Nobody waits on the map at {at?.map}, {at?.region}, {at?.waypoint}");
}
