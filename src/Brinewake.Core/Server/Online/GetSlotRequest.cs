using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Reads texts stored for a player, on the server or in the document on this device.</summary>
public sealed class GetSlotRequest(IEnumerable<string> keys, bool sendOnOnline, long? userId = null)
    : OnlineRequest<GetSlotResponse>("GetSlotRequest")
{
    /// <summary>Null for the player who is logged in.</summary>
    [JsonProperty("user_id")] public long? userId = userId;
    [JsonProperty] public string[] keys = [.. keys];
    [JsonProperty("send_on_online")] public bool sendOnOnline = sendOnOnline;

    [JsonConstructor] GetSlotRequest() : this([], true) { }

    public override bool ShouldBeExecutedAsync => sendOnOnline;

    public override BaseResponse Execute(SimulatorProfileContainer container) =>
        new GetSlotResponse { parameters = keys.Where(container.slots.ContainsKey).ToDictionary(key => key, key => container.slots[key]) };
}
