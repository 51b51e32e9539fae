namespace Brinewake.Core.Developers;

/// <summary>Unknown to the rules service unless the game was started for developers.</summary>
public abstract class DeveloperRequest(string id) : ProfileRequest(id)
{
    protected abstract BaseResponse Run(SimulatorProfileContainer container);
    public sealed override BaseResponse Execute(SimulatorProfileContainer container) =>
        Device.Current.IsForDevelopers ? Run(container) : base.Execute(container);

    /// <summary>Adds what is given to the player's profile like any other reward.</summary>
    protected static BaseResponse Grant(ServerReward reward, ServerProfileData profile)
    {
        profile.AddReward(reward, [RewardSourceTag.CheatPanel]);
        return new BaseRewardResponse { reward = reward };
    }
}
