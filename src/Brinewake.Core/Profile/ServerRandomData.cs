namespace Brinewake.Core.Profile;

/// <summary>The permanent random values of an item: a percentage for each property that varies. Stored as a plain object of numbers.</summary>
public sealed class ServerRandomData : Dictionary<string, int>
{
    public const int DISABLED_FORCED_RANDOM = -1;
    public const int DEFAULT_VALUE_FOR_MISSING = 50;

    static readonly PerWorld<Forced> forced = new();

    public ServerRandomData() { }

    public ServerRandomData(IEnumerable<string> names)
    {
        foreach (var name in names) this[name] = forced.Value.random >= 0 ? forced.Value.random : Utils.Random(0, 101);
    }

    public int Get(string name) => TryGetValue(name, out var value) ? value : DEFAULT_VALUE_FOR_MISSING;

    public static void SetForcedRandom(int value) => forced.Value.random = value;
    public static void DisableForcedRandom() => SetForcedRandom(DISABLED_FORCED_RANDOM);

    sealed class Forced { public int random = DISABLED_FORCED_RANDOM; }
}
