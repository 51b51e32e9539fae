/*
 * Counts campaign battles whose stage has the type in the row.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class CampaignEnemyType() : AbstractCampaignCondition<CampaignType>(Utils.ParseEnum<CampaignType>)
{
    protected override bool IsWanted(CampaignTemplate stage) => stage.type == Wanted;
}
