/*
 * Compares the player's campaign position with the stage of the named enemy. Won campaign battles
 * only trigger the check.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Met once the player has passed the enemy that the task names, even before it was given.</summary>
public sealed class WinCampaignBattle : WinBattle
{
    public override bool CanStartWithSomeProgress => true;
    public override bool IsMet(BattleEvent happened) => happened is { isWin: true, battleType: ServerBattleType.Campaign };
    public override int GetProgressForMission(IReadOnlyList<Condition> conditions) => IsPassed(conditions) ? 1 : 0;
    public override bool CheckForDone(int value, IReadOnlyList<Condition> conditions) => IsPassed(conditions);

    /// <summary>
    /// Tuples compare by map, then region, then waypoint, and the position must lie strictly beyond
    /// the stage: (1, 2, 3) is passed at (1, 3, 0) but not at (1, 2, 3). A missing filter, stage or
    /// profile gives false.
    /// </summary>
    static bool IsPassed(IReadOnlyList<Condition> conditions) =>
        conditions.OfType<CampaignEnemy>().FirstOrDefault() is { } enemy
        && CampaignTemplateList.FirstFiltered(stage => stage.nameId == enemy.Wanted) is { } stage
        && Player?.campaignData is { } at
        && (stage.mapIndex, stage.regionIndex, stage.wayPoint).CompareTo((at.map, at.region, at.waypoint)) < 0;
}
