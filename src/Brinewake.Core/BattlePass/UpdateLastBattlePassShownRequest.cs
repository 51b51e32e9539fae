/*
 * Writes the battle pass id that it carries into the profile as the last one shown.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.BattlePass;

public sealed class UpdateLastBattlePassShownRequest(string battlePassId) : ProfileRequest("UpdateLastBattlePassShownRequest")
{
    [JsonProperty("battle_pass_id")] public string battlePassId = battlePassId;

    /// <summary>
    /// For the JSON reader, which replaces the empty id through the property.
    /// </summary>
    [JsonConstructor] UpdateLastBattlePassShownRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        container.profile.lastBatllePassShown = battlePassId;
        return new BaseResponse();
    }
}
