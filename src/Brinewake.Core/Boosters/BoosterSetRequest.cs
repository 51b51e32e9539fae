/*
 * Stores the id as the profile's active booster and repeats it in the response. The count stays as
 * it is until BoosterEnableRequest uses the booster up.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Boosters;

/// <summary>Chooses the booster for the next battle.</summary>
public sealed class BoosterSetRequest(string boosterId) : ProfileRequest("BoosterSetRequest")
{
    [JsonProperty("booster_id")] public string boosterId = boosterId;

    [JsonConstructor] BoosterSetRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        // An empty id passes and clears the choice; an unknown one is refused before the profile
        // changes.
        if (boosterId != "" && !BoosterTemplateList.Contains(boosterId))
            return Refuse($"Booster with id {boosterId} not found in BoosterTemplateList");
        container.profile.activeBoosterId = boosterId;
        return new BoosterSetResponse { boosterId = boosterId };
    }
}
