namespace Brinewake.Core.Server;

/// <summary>Of a mode that has not opened yet: it succeeds, for a refusal would start the client anew, and changes nothing.</summary>
public abstract class ClosedModeRequest<T>(string id) : ProfileRequest(id) where T : BaseResponse, new()
{
    public override bool IsProfileModified() => false;
    public override BaseResponse Execute(SimulatorProfileContainer container) => new T();
}
