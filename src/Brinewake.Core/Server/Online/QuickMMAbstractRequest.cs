using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Base of the matchmaking operations. The server stores players' ships, which others then fight.</summary>
public abstract class QuickMMAbstractRequest<TResponse>(MMGamemode mode, string id) : OnlineRequest<TResponse>(id) where TResponse : BaseResponse
{
    [JsonProperty("mm_id")] public string mmID = Utils.WriteEnum(mode);
}
