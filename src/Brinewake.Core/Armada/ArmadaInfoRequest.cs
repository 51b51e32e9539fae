namespace Brinewake.Core.Armada;

public abstract class ArmadaInfoRequest(string id) : ClosedModeRequest<ArmadaInfoResponce>(id)
{
    public override BaseResponse Execute(SimulatorProfileContainer container) => new ArmadaInfoResponce
    {
        availableFights = container.profile.armadaAvailableFights,
        availableFightsAddedLastTime = container.profile.armadaAvailableFightsAddedLastTime,
    };
}
