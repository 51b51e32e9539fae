/*
 * Holds an unlocked item's id and has ServerSimulator turn it into craft data.
 */
using Newtonsoft.Json;

namespace Brinewake.Profile.Document;

public sealed class ServerTemplateUnlockData
{
    [JsonProperty("entity_id")] public string? itemId;

    public ServerCraftDataTemplate ToCraftTemplate() => ServerSimulator.CreateCraftDataTemplate(itemId);
}
