/*
 * Done once the campaign has reached the map given by the argument.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class UnlockCampaignMap() : CampaignGoal(CommonEvent.ActionType.UnlockCampaignRegion, CommonEvent.ActionType.LevelUp)
{
    /// <summary>
    /// Only being on exactly this map triggers the check, though CheckForDone accepts later ones
    /// too.
    /// </summary>
    protected override bool Counts(ServerCampaignData at) => at.map == RawValue;
    public override bool CheckForDone(int value, IReadOnlyList<Condition> conditions) => Reached?.map >= RawValue;
}
