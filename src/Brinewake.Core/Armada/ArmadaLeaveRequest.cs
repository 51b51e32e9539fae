namespace Brinewake.Core.Armada;

/// <summary>Ends the running armada, because the player closes the game.</summary>
public sealed class ArmadaLeaveRequest() : ProfileRequest("ArmadaLeaveRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        LeftArmada.End(container);
        return new BaseResponse();
    }
}
