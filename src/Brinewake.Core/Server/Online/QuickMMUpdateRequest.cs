using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Reports the result of a battle against a stored ship.</summary>
public sealed class QuickMMUpdateRequest(string uid, bool win, MMGamemode mode) : QuickMMAbstractRequest<BaseResponse>(mode, "QuickMMUpdateRequest")
{
    [JsonProperty] public string uid = uid;
    /// <summary>Whether the stored ship won.</summary>
    [JsonProperty("isWin")] public bool win = win;

    [JsonConstructor] QuickMMUpdateRequest() : this("", false, MMGamemode.Client) { }
}
