/*
 * Holds the chance, damage factor and number of repeats of a repeating attack. TryApply rolls anew
 * at each call and does not count, so the caller has to respect RepeatCount.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Repeats an attack with some chance, each time with less damage.</summary>
public sealed class RepeatedFire
{
    readonly float chance, damageMult;

    public RepeatedFire(string chanceText, string valuesText)
    {
        var values = new AbilityValues(valuesText);
        (chance, damageMult, RepeatCount) = (Utils.ParseFloat(chanceText), values.Float("damage_mult"), values.Int("repeats"));
    }

    public int RepeatCount { get; }
    public float Chance => chance;
    public float DamageMult => damageMult;
    public bool TryApply() => Luck.Strikes(chance);
    /// <summary>
    /// Equals the size of damageMult to the power of repeatIndex: 0.5 at index 2 gives 0.25 to the
    /// power of 1, so 0.25. Index 0 gives 1.
    /// </summary>
    public static float DamageAt(float damageMult, int repeatIndex) => MathF.Pow(damageMult * damageMult, repeatIndex * 0.5f);
    public float DamageAt(int repeatIndex) => DamageAt(damageMult, repeatIndex);
}
