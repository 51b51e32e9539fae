using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Stores the player's ship as an opponent for others.</summary>
public sealed class QuickMMAddRequest(MMGamemode mode) : QuickMMAbstractRequest<BaseResponse>(mode, "QuickMMAddRequest")
{
    [JsonProperty] public string name = "";
    /// <summary>JSON with the player's name and avatar.</summary>
    [JsonProperty] public string info = "";
    [JsonProperty] public string build = "";
    [JsonProperty] public int rating;
    [JsonProperty] public int power;

    [JsonConstructor] QuickMMAddRequest() : this(MMGamemode.Client) { }
}
