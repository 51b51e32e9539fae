namespace Brinewake.Core.BattlePass;

/// <summary>Pays what an ended season owed.</summary>
public sealed class BattlePassGetPreviousRewardRequest() : ProfileRequest("BattlePassGetPreviousRewardRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        container.profile.AddReward(container.profile.previousBattlePassReward);
        container.profile.previousBattlePassReward = null;
        return new BaseResponse();
    }
}
