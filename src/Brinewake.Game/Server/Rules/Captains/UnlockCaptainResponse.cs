/*
 * Returns an array of captains, empty when the JSON has none.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Captains;

public sealed class UnlockCaptainResponse : BaseResponse
{
    /// <summary>
    /// No key is given, so the JSON name follows the field's name and changes with it.
    /// </summary>
    [JsonProperty] public ServerCaptainData[] captains = [];
}
