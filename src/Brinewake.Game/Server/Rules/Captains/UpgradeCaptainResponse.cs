/*
 * Returns an array of captains whose JSON key comes from the field's own name.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Captains;

public sealed class UpgradeCaptainResponse : BaseResponse
{
    [JsonProperty] public ServerCaptainData[] captains = [];
}
