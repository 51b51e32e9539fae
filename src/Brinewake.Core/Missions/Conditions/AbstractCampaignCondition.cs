/*
 * Hands a battle to the subclass's IsWanted only if it was a campaign battle whose stage is in the
 * campaign table; others do not count.
 */
namespace Brinewake.Core.Missions.Conditions;

/// <summary>Counts only certain battles of the campaign.</summary>
public abstract class AbstractCampaignCondition<T>(Func<string, T> read) : ArgumentCondition<T>(read)
{
    protected abstract bool IsWanted(CampaignTemplate stage);

    public override bool IsMet(BattleEvent happened) =>
        happened.battleType == ServerBattleType.Campaign
        && CampaignTemplateList.TryGetValue(happened.campaignTemplateId, out var stage) && IsWanted(stage);
}
