/*
 * Stores a new fleet order in the profile if it holds the same ids as the old one.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

/// <summary>Changes the order of the fleet.</summary>
public sealed class SwapSlotsRequest(IEnumerable<string?> shipyard) : ProfileRequest("SwapSlotsRequest")
{
    [JsonProperty] public string?[]? shipyard = [.. shipyard];

    [JsonConstructor] SwapSlotsRequest() : this([]) { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        // Sorting both sides leaves order as the sole permitted difference. A missing, extra or
        // doubled id is refused, and so is a null array.
        if (shipyard?.Order().SequenceEqual(container.profile.shipyard.Order()) != true) return Refuse("Shipyard ids is not equals");
        container.profile.shipyard = shipyard;
        return new SwapSlotsResponse { shipyard = shipyard };
    }
}
