/*
 * Settles a battle of the event whose id is kept in the container. End first grants the reward for
 * victory or defeat, then the rewards of milestones passed meanwhile, and finally tidies up ships
 * and amulets and reports the battle. Grant generates a reward, books it in the profile and
 * returns it for the answer.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.ShortEvents;

/// <summary>Ends a battle of an event. Its reward is granted even if the event has ended in the meantime.</summary>
public sealed class ShortEventBattleEndedRequest(bool victory, BattleStatisticsData stats)
    : BattleCompleteRequest("ShortEventBattleEndedRequest", victory, stats)
{
    [JsonConstructor] ShortEventBattleEndedRequest() : this(false, new()) { }

    protected override BaseResponse End(SimulatorProfileContainer container)
    {
        var (profile, id) = (container.profile, container.currentBattleShortEventId ?? "");
        var progress = profile.GetServerShortEventPlayerData(id)
            ?? throw new InvalidOperationException($"The player takes no part in the event '{id}'");
        // The points are noted before the battle's reward is granted, because the milestones are
        // found by comparing them with the points afterwards.
        var (played, before, answer) = (ShortEventsScheduleTemplateList.Get(id).Event, progress.points, new ShortEventBattleEndedResponse());
        if ((victory ? played.WinRewardTag : played.LoseRewardTag) is { Length: > 0 } tag) answer.reward = Grant(profile, id, [tag]);
        if (played.GetMilestonesRewardsTags(before, progress.points) is { Count: > 0 } passed) answer.milestoneReward = Grant(profile, id, passed);
        if (victory) RestoreShips(profile, answer);
        RemoveAllAmulets(profile, ServerAmuletStorageType.Default);
        ServerEventsManager.SendBattleEvent(victory, stats, ServerBattleType.ShortEvent);
        return answer;
    }

    static ServerReward Grant(ServerProfileData profile, string eventId, IEnumerable<string> tags)
    {
        // Points under several keys are added up for this run: 10 and 5 become 15 under eventId.
        // This has to happen before AddReward books them.
        var reward = RewardSimulator.GenerateReward(tags, profile);
        // The reward tables cannot know which run of the event is being played.
        if (reward.shortEventPoints is { } points) reward.shortEventPoints = new() { [eventId] = points.Values.Sum() };
        profile.AddReward(reward);
        return reward;
    }
}
