namespace Brinewake.Core.Armada;

public sealed class GetArmadaInfoRequest() : ArmadaInfoRequest("GetArmadaInfoRequest")
{
    protected override void Update(ServerProfileData profile) => ArmadaFights.Refill(ref profile.armadaAvailableFights, ref profile.armadaAvailableFightsAddedLastTime);
}
