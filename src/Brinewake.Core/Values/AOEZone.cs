namespace Brinewake.Core.Values;

/// <summary>The neighbouring cells that an effect reaches, and its strength there: "search_limit:1,N:0.5,S:0.5/0.2".</summary>
public sealed class AOEZone
{
    public const string KeySearchLimit = "search_limit";

    /// <summary>For each side, one value per step of distance.</summary>
    public readonly Dictionary<Side, List<float>> damageInfo = [];
    public readonly int nodeSearchLimit = 1;
    public readonly string RawData = "";

    public AOEZone(string text)
    {
        RawData = text;
        var entries = new Dictionary<string, string>();
        Utils.ReadStringDictionary(text, ref entries);
        if (entries.Remove(KeySearchLimit, out var limit)) nodeSearchLimit = Utils.ReadIntArray(limit)[0];
        foreach (var (side, values) in entries)
            damageInfo.Add(Utils.ParseEnum<Side>(side), [.. values.Split('/').Select(Utils.ParseFloat)]);
    }

    public AOEZone(AOEZone? source)
    {
        if (source == null) return;
        (RawData, nodeSearchLimit) = (source.RawData, source.nodeSearchLimit);
        foreach (var (side, values) in source.damageInfo) damageInfo.Add(side, [.. values]);
    }

    /// <summary>Lists that this zone lacks are shared, not copied, so the other zone must not be used afterwards.</summary>
    public void Merge(AOEZone other)
    {
        foreach (var (side, values) in other.damageInfo)
            if (damageInfo.TryGetValue(side, out var own)) own.AddRange(values);
            else damageInfo.Add(side, values);
    }
}
