using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Tells how a fight against a stored ship ended.</summary>
public sealed class QuickMMUpdateRequest(string uid, bool win, MMGamemode mode) : QuickMMAbstractRequest<BaseResponse>(mode, "QuickMMUpdateRequest")
{
    [JsonProperty] public string uid = uid;
    /// <summary>The stored ship has won.</summary>
    [JsonProperty("isWin")] public bool win = win;

    [JsonConstructor] QuickMMUpdateRequest() : this("", false, MMGamemode.Client) { }
}
