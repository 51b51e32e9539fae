/*
 * Pays for the time between leaving and returning. StartAFKRequest sets afkStartTime, and this
 * request measures from it, scales the generated reward and then makes the start and collected
 * times equal, whichever branch runs.
 */
namespace Brinewake.Core.IdleIncome;

/// <summary>Grants the player's idle income when he returns. The full reward is reached after the longest time that counts.</summary>
public sealed class CollectAFKRewardRequest() : ProfileRequest("CollectAFKRewardRequest")
{
    const string Tag = "afk_reward";

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, longest) = (container.profile, GameParameters.afkRewardTimeLimit);
        // A player not marked as away is paid for the absence kept in the container, which is
        // cleared below so that it counts once.
        var away = Math.Min(profile.IsAway() ? Utils.GetCurrentTime() - profile.afkStartTime : container.unreportedAbsence, longest);
        container.unreportedAbsence = 0;
        if (away <= GameParameters.afkRewardMinTime)
        {
            profile.afkStartTime = profile.afkCollectedTime;
            return new CollectAFKRewardResponse { afkTime = away };
        }
        var reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(Tag), profile);
        // Half of the longest time gives half the reward; the cast keeps the fraction.
        reward.Scale(profile, away / (float)longest);
        profile.AddReward(reward, [RewardSourceTag.AFKReward]);
        profile.afkCollectedTime = profile.afkStartTime;
        ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.CollectAFK, 0, 0);
        return new CollectAFKRewardResponse { afkTime = away, reward = reward };
    }
}
