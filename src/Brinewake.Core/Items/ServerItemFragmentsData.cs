/*
 * Keeps the player's fragment counts by template id and leaves the arithmetic to Fragments.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

public sealed class ServerItemFragmentsData
{
    [JsonProperty("fragments")] public Dictionary<string, int> fragments = [];

    public void Add(string id, int value) => Fragments.Add(fragments, id, value);
    public bool Enough(string id, int value) => Fragments.Enough(fragments, id, value);
    /// <summary>
    /// Takes nothing if there are too few, so callers check Enough first.
    /// </summary>
    public void Spend(string id, int value) => Fragments.Spend(fragments, id, value);
    public int GetCount(string id) => fragments.GetValueOrDefault(id);
}
