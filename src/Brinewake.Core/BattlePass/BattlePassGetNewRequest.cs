namespace Brinewake.Core.BattlePass;

/// <summary>Switches to the next season when one ends while the game is running.</summary>
public sealed class BattlePassGetNewRequest() : ProfileRequest("BattlePassGetNewRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var owed = ServerSimulator.SwitchBattlePass(container.profile);
        return new BattlePassGetNewResponse { battlePass = container.profile.battlePass, previousReward = owed };
    }
}
