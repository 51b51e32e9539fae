/*
 * Counts a league either when it is completed or when the player logs in while in it.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class SkirmishLeagueId() : ArgumentCondition<string>(text => text)
{
    /// <summary>
    /// The event's own league is not compared; the completed list decides.
    /// </summary>
    public override bool IsMet(SkirmishEvent happened) =>
        happened.action == SkirmishEvent.ActionType.LeagueUnlock && IsCompleted(happened.playerData?.profile);
    public override bool IsMet(CommonEvent happened) =>
        happened.action == CommonEvent.ActionType.Login && happened.playerData?.leagueData?.templateId == Wanted;
    public bool IsCompleted(ServerProfileData? player) => player?.skirmishLeaguesCompleted.Contains(Wanted) == true;
}
