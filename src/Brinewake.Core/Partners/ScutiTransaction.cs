/*
 * Describes one store purchase, found by its id when it is added or consumed; currencyEarned is
 * paid out as hard cash.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

/// <summary>Currency earned in the rewards store.</summary>
public sealed class ScutiTransaction
{
    [JsonProperty("id")] public string? id;
    [JsonProperty("scutisSpent")] public int scutisSpent;
    [JsonProperty("currencyEarned")] public int currencyEarned;
    [JsonProperty("currencyName")] public string? currencyName;
}
