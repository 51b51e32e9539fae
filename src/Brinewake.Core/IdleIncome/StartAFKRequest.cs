namespace Brinewake.Core.IdleIncome;

public sealed class StartAFKRequest() : ClosedModeRequest<BaseResponse>("StartAFKRequest");
