/*
 * Stores in JSON how many boosters of one template are owned. Ask CanBeUsed before Use, which
 * lowers the count at once.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Boosters;

public sealed class ServerBoosterData
{
    [JsonProperty("@template_id")] public string? templateId;
    [JsonProperty("count")] public int count;

    /// <summary>
    /// Lets the JSON reader create the object and then fill its fields.
    /// </summary>
    public ServerBoosterData() { }
    public ServerBoosterData(string templateId, int count) => (this.templateId, this.count) = (templateId, count);

    public bool CanBeUsed() => count > 0;
    public void Use() => count--;
    public void Add(int more) => count += more;
}
