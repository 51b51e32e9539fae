/*
 * Records the visit and puts an entry on the waiting list, from which JoinSocialRequest later
 * finds the prompt and its reward. A repeated visit adds neither a second visit nor a second
 * waiting entry.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

/// <summary>The player visits a community page; the reward waits until he claims it.</summary>
public sealed class VisitSocialRequest(string socialServiceId, string socialTriggerId) : ProfileRequest("VisitSocialRequest")
{
    [JsonProperty("social_service_id")] public string socialServiceId = socialServiceId;
    [JsonProperty("social_trigger_id")] public string socialTriggerId = socialTriggerId;

    [JsonConstructor] VisitSocialRequest() : this("", "") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (!SocialServiceSettings.Contains(socialServiceId)) return Refuse("Не существует социальной сети с именем " + socialServiceId);
        if (!profile.visitedSocialServices.Contains(socialServiceId)) profile.visitedSocialServices.Add(socialServiceId);
        // A missing list is created in the profile itself, so that the entry added below is kept.
        var (waiting, answer) = (profile.unclaimedSocialRewardsByTriggers ??= [], new VisitSocialResponse { socialId = socialServiceId });
        // The first prompt stays: after a visit from prompt A, one from B leaves the waiting entry
        // as it is.
        if (waiting.Exists(reward => reward.socialId == socialServiceId)) return answer;
        waiting.Add(new() { socialId = socialServiceId, triggerId = socialTriggerId });
        answer.socialTriggerId = socialTriggerId;
        return answer;
    }
}
