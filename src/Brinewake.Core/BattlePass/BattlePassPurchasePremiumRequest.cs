/*
 * Opens the premium track of the running battle pass, once per pass. Premium rewards of milestones
 * already reached are not granted here but collected afterwards with
 * BattlePassCollectRewardRequest.
 */
namespace Brinewake.Core.BattlePass;

public sealed class BattlePassPurchasePremiumRequest() : ProfileRequest("BattlePassPurchasePremiumRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        if (container.profile.battlePass is not { } pass) return Refuse("Trying to purchase premium for null battlepass");
        if (pass.purchased) return Refuse("Trying to purchase premium for an already received premium battlepass");
        pass.UnlockPremium();
        return new BaseResponse();
    }
}
