/*
 * Sends the AFK start by name alone and expects a plain BaseResponse.
 */
namespace Brinewake.Server.Rules.ClosedModes;

public sealed class StartAFKRequest() : ClosedModeRequest<BaseResponse>("StartAFKRequest");
