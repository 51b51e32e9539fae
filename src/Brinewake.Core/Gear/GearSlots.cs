namespace Brinewake.Core.Gear;

/// <summary>A ship's unlocked gear slots, one bit each.</summary>
public static class GearSlots
{
    public static int Set(int slots, int index, bool value) => value ? slots | 1 << index : slots & ~(1 << index);
    public static bool Has(int slots, int index) => (slots & 1 << index) != 0;
    public static int Count(int slots) => BitOperations.PopCount((uint)slots);
}
