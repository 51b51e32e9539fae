/*
 * Judges the player's place on the campaign map directly; the progress number plays no part in
 * being done.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Reaching a region; the map is given by the task's filter.</summary>
public abstract class CampaignRegionGoal()
    : CampaignGoal(CommonEvent.ActionType.UnlockCampaignRegion, CommonEvent.ActionType.LevelUp, CommonEvent.ActionType.WinAllPredefinedEnemies)
{
    public override bool CanStartWithSomeProgress => true;
    public override bool SetValueInsteadOfIncrement => true;

    /// <summary>
    /// A later map is enough by itself, while on the wanted map the subclass compares regions.
    /// Without a map filter or an unlocked campaign the goal is not done.
    /// </summary>
    public override bool CheckForDone(int value, IReadOnlyList<Condition> conditions) =>
        conditions.OfType<CampaignMap>().FirstOrDefault() is { } map && Reached is { } at
        && (map.Wanted < at.map || map.Wanted == at.map && IsReached(at.region));

    protected abstract bool IsReached(int region);
}
