namespace Brinewake.Core.Armada;

/// <summary>Grants the reward of an armada that was cut off when the game was closed.</summary>
public sealed class ArmadaGetLeftRewardRequest() : ProfileRequest("ArmadaGetLeftRewardRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, reward) = (container.profile, container.profile.armada.leftReward);
        profile.armada.leftReward = null;
        profile.AddReward(reward, [RewardSourceTag.Armada, RewardSourceTag.Battle, RewardSourceTag.LoseBattle]);
        return new BaseRewardResponse { reward = reward };
    }
}
