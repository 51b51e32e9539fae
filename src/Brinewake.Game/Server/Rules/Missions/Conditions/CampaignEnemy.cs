/*
 * Keeps the condition's argument as an enemy name and compares it with the stage fought in each
 * battle event.
 */
namespace Brinewake.Server.Rules.Missions.Conditions;

/// <summary>Only battles against one enemy of the campaign.</summary>
public sealed class CampaignEnemy : Condition
{
    public string targetEnemyName { get; private set; } = "";

    protected override void Setup(ServerEventType eventType, string arg)
    {
        base.Setup(eventType, arg);
        targetEnemyName = arg;
    }

    /// <summary>
    /// Battles outside the campaign fail before the stage is looked up, and an unknown template id
    /// counts as not met. The names must match exactly, including case.
    /// </summary>
    public override bool IsMet(BattleEvent happened) =>
        happened.battleType == ServerBattleType.Campaign && CampaignTemplateList.TryGetValue(happened.campaignTemplateId, out var stage) && stage.nameId == targetEnemyName;
}
