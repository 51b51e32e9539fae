using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Players meet each other's ships through builds that the server keeps.</summary>
public abstract class QuickMMAbstractRequest<TResponse>(MMGamemode mode, string id) : OnlineRequest<TResponse>(id) where TResponse : BaseResponse
{
    [JsonProperty("mm_id")] public string mmID = Utils.WriteEnum(mode);
}
