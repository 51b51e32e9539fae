/*
 * Holds the saved count of one amulet and makes a separate client object from it.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Amulets;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerAmuletData
{
    [JsonProperty("id")] public string? id;
    [JsonProperty("count")] public int count;

    public ServerAmuletData() { }
    public ServerAmuletData(string id, int count) => (this.id, this.count) = (id, count);

    /// <summary>
    /// The client's id is not nullable, so null becomes "".
    /// </summary>
    public AmuletData ToClientData() => new() { id = id ?? "", count = count };
}
