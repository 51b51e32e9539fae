/*
 * One rival in a league as sent in JSON, with name and rating.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class ServerLeagueUser
{
    [JsonProperty("name")] public string? name;
    [JsonProperty("rating")] public int rating;
}
