namespace Brinewake.Battle.Abilities;

/// <summary>What is left of a shot's damage after it has passed through an item, by that item's id; the empty id stands for all others.</summary>
static class PierceMults
{
    public static Dictionary<string, DataParameter> Read(AbilityValues values, IEnumerable<string> ids)
    {
        var mults = new Dictionary<string, DataParameter>();
        if (values.Has("default_mult")) mults[""] = values.Parameter("default_mult");
        foreach (var id in ids) if (values.Has(id + "_mult")) mults[id] = values.Parameter(id + "_mult");
        return mults;
    }

    public static float Of(Dictionary<string, DataParameter> mults, string? id) =>
        id != null && mults.TryGetValue(id, out var own) || mults.TryGetValue("", out own) ? own.Get() : 1;
}
