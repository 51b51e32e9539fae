namespace Brinewake.Core.Developers;

/// <summary>A request that the rules service only accepts if the game was started for developers.</summary>
public abstract class DeveloperRequest(string id) : ProfileRequest(id)
{
    protected abstract BaseResponse Run(SimulatorProfileContainer container);
    public sealed override BaseResponse Execute(SimulatorProfileContainer container) =>
        Device.Current.IsForDevelopers ? Run(container) : base.Execute(container);

    /// <summary>Adds a reward to the profile like any other reward.</summary>
    protected static BaseResponse Grant(ServerReward reward, ServerProfileData profile)
    {
        profile.AddReward(reward, [RewardSourceTag.CheatPanel]);
        return new BaseRewardResponse { reward = reward };
    }
}
