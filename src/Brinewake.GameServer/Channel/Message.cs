/*
 * Wraps the JSON object of one request and reads its fields by key, with a default for what is
 * missing.
 */
using System.Text.Json.Nodes;

namespace Brinewake.GameServer.Channel;

/// <summary>A request as received. Missing fields and null are treated alike.</summary>
sealed class Message(string text)
{
    /// <summary>
    /// The JSON literal null gives an empty object, but malformed text or another kind of JSON
    /// value throws.
    /// </summary>
    readonly JsonObject fields = JsonNode.Parse(text)?.AsObject() ?? [];

    public string Type => Text("@type");
    public int Id => Number("@rid");

    public string Text(string key) => fields[key] is JsonValue value && value.TryGetValue(out string? text) ? text : "";
    public int Number(string key) => Long(key) is { } number ? (int)number : 0;
    /// <summary>
    /// A number in quotes or with a fraction gives null.
    /// </summary>
    public long? Long(string key) => fields[key] is JsonValue value && value.TryGetValue(out long number) ? number : null;
    public bool Flag(string key) => fields[key] is JsonValue value && value.TryGetValue(out bool flag) && flag;
    /// <summary>
    /// Null entries are skipped, but an entry that is not text throws while the list is read.
    /// </summary>
    public IEnumerable<string> Texts(string key) =>
        fields[key] is JsonArray list ? list.OfType<JsonValue>().Select(item => item.GetValue<string>()) : [];
    public IEnumerable<(string Key, string Value)> Map(string key) =>
        fields[key] is JsonObject map ? map.Select(entry => (entry.Key, entry.Value?.GetValue<string>() ?? "")) : [];

    public Answer Begin(TimeProvider clock) => new(Id, Type, clock.GetUtcNow().ToUnixTimeSeconds());
}
