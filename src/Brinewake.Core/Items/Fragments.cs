namespace Brinewake.Core.Items;

/// <summary>Counts fragments, both in the client's profile and in the stored document.</summary>
static class Fragments
{
    public static void Add(Dictionary<string, int> held, string id, int value) => held[id] = held.GetValueOrDefault(id) + value;
    public static bool Enough(Dictionary<string, int> held, string id, int value) =>
        value == 0 || held.TryGetValue(id, out var count) && count >= value;

    public static void Spend(Dictionary<string, int> held, string id, int value)
    {
        if (value > 0 && Enough(held, id, value)) held[id] -= value;
    }
}
