/*
 * Pays out the reward that the profile keeps from the last season.
 */
namespace Brinewake.Core.BattlePass;

/// <summary>Grants the uncollected rewards of an ended season.</summary>
public sealed class BattlePassGetPreviousRewardRequest() : ProfileRequest("BattlePassGetPreviousRewardRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        container.profile.AddReward(container.profile.previousBattlePassReward);
        // Cleared after granting, so that a repeated request does not grant it again.
        container.profile.previousBattlePassReward = null;
        return new BaseResponse();
    }
}
