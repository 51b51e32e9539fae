namespace Brinewake.Core.Server.Online;

/// <summary>An operation that the game server answers. It does not change the document on the device.</summary>
public abstract class OnlineRequest<TResponse>(string id) : AbstractRequest(id) where TResponse : BaseResponse
{
    public override bool ShouldBeExecutedAsync => true;
    public override bool IsProfileModified() => false;
    public override BaseResponse OnlineResponseToObject(string response) =>
        ServerDataConverter.Deserialize<TResponse>(response) ?? throw new InvalidDataException(id + " was answered with nothing");
}
