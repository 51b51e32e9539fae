/*
 * Claims the reward for a social service, which VisitSocialRequest may have put on the waiting
 * list. Unknown services and repeated claims are refused before the profile changes. After that
 * the reward is chosen and added, and the service is marked as claimed.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

/// <summary>Rewards the player for following the game, once per service. A prompt that led there may have its own reward.</summary>
public sealed class JoinSocialRequest(string socialServiceId) : ProfileRequest("JoinSocialRequest")
{
    [JsonProperty("social_service_id")] public string socialServiceId = socialServiceId;

    [JsonConstructor] JoinSocialRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (!SocialServiceSettings.TryGetValue(socialServiceId, out var service))
            return Refuse("Не существует социальной сети с именем " + socialServiceId);
        if (profile.claimedSocialRewards.Contains(socialServiceId)) return Refuse("Игрок уже посещал " + socialServiceId);
        var prompt = profile.unclaimedSocialRewardsByTriggers?.Find(waiting => waiting.socialId == socialServiceId);
        // The tag of the prompt's template wins if it is not empty; otherwise the tag of the
        // service is used.
        var tag = RateMeTemplateList.TryGetValue(prompt?.triggerId, out var template) && template.rewardTag != ""
            ? template.rewardTag : service.rewardTag;
        profile.unclaimedSocialRewardsByTriggers?.RemoveAll(waiting => waiting.socialId == socialServiceId);
        var reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(tag), profile);
        profile.AddReward(reward, [RewardSourceTag.JoinSocial]);
        // This entry makes a later request for the same service fail at the check above.
        profile.claimedSocialRewards.Add(socialServiceId);
        return new JoinSocialResponse { socialId = socialServiceId, reward = reward };
    }
}
