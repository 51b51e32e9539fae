using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brinewake.Engine.Running;

/// <summary>Numbers and texts by key, saved when the world ends. Without a file they live as long as the game.</summary>
public sealed class Preferences
{
    readonly string? path;
    readonly Log? log;
    readonly SortedDictionary<string, JsonNode> values = new(StringComparer.Ordinal);
    bool changed;

    public Preferences() { }

    /// <summary>A damaged file loses what cannot be read, but never prevents the start.</summary>
    public Preferences(string path, Log log)
    {
        (this.path, this.log) = (path, log);
        var read = SafeFile.Read(path, bytes => JsonNode.Parse(bytes) as JsonObject, log.Warn);
        foreach (var (key, value) in read ?? []) if (value != null) values[key] = value.DeepClone();
    }

    public bool Has(string key) => values.ContainsKey(key);
    public int Number(string key, int fallback = 0) =>
        values.TryGetValue(key, out var value) && value is JsonValue number && number.TryGetValue(out int found) ? found : fallback;
    public string Text(string key, string fallback = "") =>
        values.TryGetValue(key, out var value) && value is JsonValue text && text.TryGetValue(out string? found) ? found : fallback;

    public void Set(string key, int value) => Put(key, JsonValue.Create(value));
    public void Set(string key, string value) => Put(key, JsonValue.Create(value)!);

    public void Delete(string key) => changed |= values.Remove(key);

    public void DeleteAll()
    {
        changed |= values.Count > 0;
        values.Clear();
    }

    void Put(string key, JsonNode value)
    {
        if (values.TryGetValue(key, out var before) && JsonNode.DeepEquals(before, value)) return;
        values[key] = value;
        changed = true;
    }

    /// <summary>When the disk is full, the changes are kept for the next save.</summary>
    public void Save()
    {
        if (path == null || !changed) return;
        try
        {
            SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(values, Written.Options));
            changed = false;
        }
        catch (IOException fault) { log!.Warn($"{path} cannot be written: {fault.Message}"); }
    }

    static class Written
    {
        [Shared("only settings of the writer")] public static readonly JsonSerializerOptions Options = new() { WriteIndented = true };
    }
}
