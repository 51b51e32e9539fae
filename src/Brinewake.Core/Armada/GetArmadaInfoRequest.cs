namespace Brinewake.Core.Armada;

public sealed class GetArmadaInfoRequest() : ArmadaInfoRequest("GetArmadaInfoRequest");
