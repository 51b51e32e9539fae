namespace Brinewake.Battle.Abilities;

/// <summary>Damage multipliers for shots that have passed through an item, by its id; the empty id applies to all others.</summary>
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
