namespace Brinewake.Core.IdleIncome;

/// <summary>Starts the idle income when the player leaves the game.</summary>
public sealed class StartAFKRequest() : ProfileRequest("StartAFKRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (!profile.IsAway()) profile.afkStartTime = Utils.GetCurrentTime();
        return new BaseResponse();
    }
}
