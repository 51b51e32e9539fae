/*
 * Sends the armada info request under its own name, adding no fields.
 */
namespace Brinewake.Server.Rules.ClosedModes;

public sealed class GetArmadaInfoRequest() : ArmadaInfoRequest("GetArmadaInfoRequest");
