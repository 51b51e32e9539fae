namespace Brinewake.Core.BattlePass;

/// <summary>A season may end while the player plays.</summary>
public sealed class BattlePassGetNewRequest() : ProfileRequest("BattlePassGetNewRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var owed = ServerSimulator.SwitchBattlePass(container.profile);
        return new BattlePassGetNewResponse { battlePass = container.profile.battlePass, previousReward = owed };
    }
}
