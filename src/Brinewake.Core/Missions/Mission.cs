using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

/// <summary>A mission given by code; events do not change it.</summary>
public sealed class Mission : AbstractMission
{
    [JsonConstructor] Mission() { }
    public Mission(MissionTemplate template, int playerLevel) : base(template, playerLevel) { }

    protected override RewardSourceTag[] RewardSourceTags => [RewardSourceTag.Mission];
    protected override ServerReward? GetReward(ServerProfileData profile) => RollReward(MissionTemplateList.Get(TemplateId!).rewardTag, profile);
}
