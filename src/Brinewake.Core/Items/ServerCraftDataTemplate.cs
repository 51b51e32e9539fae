/*
 * Stores a recipe as the id of its item.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

public sealed class ServerCraftDataTemplate
{
    [JsonProperty("entity_id")] public string? itemId;
}
