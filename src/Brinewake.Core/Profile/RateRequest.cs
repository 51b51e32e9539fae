/*
 * Checks a rating against the prompt's template and the player's earlier ratings, then stores it
 * and grants the prompt's reward. All refusals come before the first change, so a refused request
 * leaves the profile as it was.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>The player has rated the game. Each prompt is rewarded once, and only if it could have been shown.</summary>
public sealed class RateRequest(string templateId, int rate) : ProfileRequest("RateMeRequest")
{
    [JsonProperty("template_id")] public string templateId = templateId;
    [JsonProperty("rate")] public int rate = rate;

    [JsonConstructor] RateRequest() : this("", 0) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (!RateMeTemplateList.TryGetValue(templateId, out var prompt)) return Refuse("Нет шаблона для оценки приложения с id " + templateId);
        if (container.ratedTemplatesId.Contains(templateId)) return Refuse("Игрок уже оставлял оценку для шаблона " + templateId);
        // The limit itself still passes: with a limit of 3, a previous rating of 3 is accepted and
        // 4 is refused.
        if (prompt.showRateLimit < profile.rate) return Refuse($"Игрок не мог видеть шаблон {templateId} из-за слишком высокой предыдущей оценки");
        (profile.rate, profile.lastRateTemplateId) = (rate, templateId);
        // This entry is what makes a second rating for the same prompt fail.
        container.ratedTemplatesId.Add(templateId);
        var reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(prompt.rewardTag), profile);
        profile.AddReward(reward, [RewardSourceTag.RateMe]);
        return new BaseRewardResponse { reward = reward };
    }
}
