/*
 * Draws its numbers from the random stream of the current world, so an added, removed or reordered
 * call changes the results of later ones.
 */
namespace Brinewake.Battle.Attacks;

/// <summary>Random numbers for the rules, from the engine's random stream.</summary>
public static class Luck
{
    public static float Value => World.Current.Random.Engine.Value;
    /// <summary>
    /// A chance of 0.25 strikes at a value of 0.2 or exactly 0.25, but not at 0.3.
    /// </summary>
    public static bool Strikes(float chance) => Value <= chance;
    public static T Pick<T>(IReadOnlyList<T> list) => World.Current.Random.Engine.Pick(list);
    public static int Range(int low, int high) => World.Current.Random.Engine.Range(low, high);
    public static float Range(float low, float high) => World.Current.Random.Engine.Range(low, high);
}
