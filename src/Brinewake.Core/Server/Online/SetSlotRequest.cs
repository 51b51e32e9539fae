/*
 * Writes texts to one of two places, chosen by sendOnOnline. If it is true the request goes to the
 * server; if false, Execute fills the container's slots and the profile counts as modified.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Stores texts for the player, on the server or in the document on this device.</summary>
public sealed class SetSlotRequest(IReadOnlyDictionary<string, string> parameters, bool sendOnOnline) : OnlineRequest<BaseResponse>("SetSlotRequest")
{
    /// <summary>
    /// This is a copy, so later changes to the caller's dictionary do not reach the request.
    /// </summary>
    [JsonProperty("params")] public Dictionary<string, string> parameters = new(parameters);
    [JsonProperty("send_on_online")] public bool sendOnOnline = sendOnOnline;

    [JsonConstructor] SetSlotRequest() : this(new Dictionary<string, string>(), true) { }

    public override bool ShouldBeExecutedAsync => sendOnOnline;
    public override bool IsProfileModified() => !sendOnOnline;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        // Existing keys are overwritten, and slots not named here keep their text.
        foreach (var (key, value) in parameters) container.slots[key] = value;
        return new BaseResponse();
    }
}
