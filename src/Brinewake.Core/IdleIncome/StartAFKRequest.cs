namespace Brinewake.Core.IdleIncome;

/// <summary>The player leaves the game, and his harbour begins to earn.</summary>
public sealed class StartAFKRequest() : ProfileRequest("StartAFKRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (!profile.IsAway()) profile.afkStartTime = Utils.GetCurrentTime();
        return new BaseResponse();
    }
}
