/*
 * Counts campaign battles whose stage has the wanted nameId.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class CampaignEnemy() : AbstractCampaignCondition<string>(text => text)
{
    protected override bool IsWanted(CampaignTemplate stage) => stage.nameId == Wanted;
}
