/*
 * Fills the panel from one stage. Show builds the enemy's profile once and takes the portrait,
 * power, fort hint and reward from it.
 */
namespace Brinewake.Lobby.Campaign;

/// <summary>The opponent of a stage and the reward for beating him.</summary>
public sealed class StagePanel : Component
{
    const int MostRewards = 3;

    public required Image enemyIcon;
    public required LocalizationKey stageText, enemyName;
    public required Text enemyPower;
    public required SceneObject fortHint;
    public required RewardPanel rewardPanel;

    public void Show(CampaignTemplate stage)
    {
        var enemy = SimulatorHelper.CreateEnemyProfile(stage.equipmentTemplateId);
        enemyIcon.Sprite = ProfileAvatarSettings.GetAvatar(enemy);
        enemyName.SetTextId(stage.GetName());
        // Power and fort hint both come from the first ship, so the profile needs at least one.
        enemyPower.Value = enemy.CalcBuildPowerForMM(enemy.ships[0].id, MMGamemode.Client).FormatNumber();
        fortHint.Active = enemy.ships[0].template.shipClass == ShipClass.Fort;
        if (stage.type == CampaignType.SuperBoss) stageText.SetTextId($"region_name_{stage.mapIndex}_{stage.regionIndex}");
        else
        {
            stageText.SetTextId("campaign_stage");
            // Waypoints count from 0: waypoint 2 with a highest waypoint of 6 gives 3 and 7.
            stageText.Localize($"{stage.wayPoint + 1}", $"{CampaignTemplateList.GetMaxWaypoint(stage.mapIndex, stage.regionIndex) + 1}");
        }
        rewardPanel.SetupReward(VictoryReward.Of(stage.rewardId, enemy, MostRewards));
    }
}
