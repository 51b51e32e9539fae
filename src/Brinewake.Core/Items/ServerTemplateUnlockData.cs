/*
 * Names an unlocked item or ship and converts it into a recipe entry.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

public sealed class ServerTemplateUnlockData
{
    [JsonProperty("entity_id")] public string? itemId;

    public ServerCraftDataTemplate ToCraftTemplate() => ServerSimulator.CreateCraftDataTemplate(itemId);
}
