/*
 * Carries one item id, which JSON knows as entity_id rather than itemId.
 */
using Newtonsoft.Json;

namespace Brinewake.Profile.Document;

public sealed class ServerCraftDataTemplate
{
    [JsonProperty("entity_id")] public string? itemId;
}
