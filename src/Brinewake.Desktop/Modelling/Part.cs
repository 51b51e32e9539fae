/*
 * Reads one JSON object of a model file as typed values. Readers with a fallback return it only if
 * the property is missing; a number or flag that is present with another kind of value throws.
 * Single vectors and lists of points go through the same two private converters, so both accept
 * the short form.
 */
using System.Text.Json;

namespace Brinewake.Desktop.Modelling;

/// <summary>One entry of a model file: a shape with its dimensions, or another model.</summary>
readonly record struct Part(JsonElement Data)
{
    public string Kind => Text("p", "");

    public bool Has(string name) => Data.TryGetProperty(name, out _);
    public string Text(string name, string fallback) => Data.TryGetProperty(name, out var value) ? value.GetString()! : fallback;
    public float Number(string name, float fallback) => Data.TryGetProperty(name, out var value) ? value.GetSingle() : fallback;
    public int Count(string name, int fallback) => Data.TryGetProperty(name, out var value) ? value.GetInt32() : fallback;
    public bool Flag(string name, bool fallback) => Data.TryGetProperty(name, out var value) ? value.GetBoolean() : fallback;

    public Vector3 Vector(string name, Vector3 fallback = default) => Data.TryGetProperty(name, out var value) ? Vector(value) : fallback;
    public Vector2 Pair(string name, Vector2 fallback = default) => Data.TryGetProperty(name, out var value) ? Pair(value) : fallback;
    /// <summary>
    /// The list is required: GetProperty throws if the name is missing.
    /// </summary>
    public Vector3[] Path(string name) => [.. Data.GetProperty(name).EnumerateArray().Select(Vector)];
    public Vector2[] Outline(string name) => [.. Data.GetProperty(name).EnumerateArray().Select(Pair)];
    /// <summary>
    /// Null tells a missing list from an empty one, a difference that Texts does not make.
    /// </summary>
    public float[]? Numbers(string name) =>
        Data.TryGetProperty(name, out var value) ? [.. value.EnumerateArray().Select(number => number.GetSingle())] : null;
    public string[] Texts(string name) =>
        Data.TryGetProperty(name, out var value) ? [.. value.EnumerateArray().Select(text => text.GetString()!)] : [];

    /// <summary>A single number is used for all three components.</summary>
    static Vector3 Vector(JsonElement value) =>
        value.ValueKind == JsonValueKind.Number ? new(value.GetSingle()) : new(value[0].GetSingle(), value[1].GetSingle(), value[2].GetSingle());
    /// <summary>
    /// 2 gives (2, 2) and [2, 3] gives (2, 3). A shorter array throws, and further elements are
    /// ignored.
    /// </summary>
    static Vector2 Pair(JsonElement value) =>
        value.ValueKind == JsonValueKind.Number ? new(value.GetSingle()) : new(value[0].GetSingle(), value[1].GetSingle());
}
