/*
 * Stores one opponent of the armada map in packed form, with his slot and the time when he leaves.
 * His full profile is unpacked anew for each conversion to client data.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

public sealed class ServerArmadaEnemyBuild
{
    [JsonProperty("data")] public ServerMMEnemyData? data;
    [JsonProperty("slot_index")] public int slotIndex;
    [JsonProperty("end_time")] public long endTime;

    /// <summary>The profile is null if the stored fleet cannot be read.</summary>
    public ArmadaClientEnemyBuild ToClienData() => new() { profile = CreateProfile(), slotIndex = slotIndex, endTime = endTime };

    /// <summary>
    /// Missing texts are passed on as empty strings; only missing data gives null at once.
    /// </summary>
    ProfileData? CreateProfile()
    {
        if (data == null) return null;
        var info = data.ReadInfo();
        return ServerDataConverter.CreateEnemyFromMatchMakingData(data.uid ?? "", info.name ?? "", info.avatar ?? "", data.build ?? "",
            data.rating, MMGamemode.Armada);
    }
}
