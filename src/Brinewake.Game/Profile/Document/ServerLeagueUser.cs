/*
 * Stores the name and rating of one user in a league table.
 */
using Newtonsoft.Json;

namespace Brinewake.Profile.Document;

public sealed class ServerLeagueUser
{
    [JsonProperty("name")] public string? name;
    [JsonProperty("rating")] public int rating;
}
