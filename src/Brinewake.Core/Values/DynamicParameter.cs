namespace Brinewake.Core.Values;

/// <summary>
/// A number modified by upgrades, captains, buffs and abilities. Percentages add up. Results are calculated at each change, so reading is cheap.
/// </summary>
public sealed class DynamicParameter
{
    float value, factor = 1, bonus, percents = 1;
    float calculatedMinValue, calculatedMaxValue, calculatedValue;
    int calculatedRoundedValue;
    float minValue, maxValue;

    /// <summary>If set, value, bonus and bounds are percentages (25), and Get returns a fraction (0.25).</summary>
    public bool IsUsedAsPercent { get; set; }
    public bool IsUsedAsFloat { get; set; }

    public DynamicParameter(DataParameter parameter) : this(parameter.value, parameter.IsValuePercent, parameter.IsUsedAsFloat) { }

    public DynamicParameter(float value, bool isUsedAsPercent = false, bool isUsedAsFloat = false)
    {
        (IsUsedAsPercent, IsUsedAsFloat) = (isUsedAsPercent, isUsedAsFloat);
        ReplaceValue(value);
    }

    public DynamicParameter(FloatRange range, bool isUsedAsPercent = false, bool isUsedAsFloat = false)
    {
        (IsUsedAsPercent, IsUsedAsFloat) = (isUsedAsPercent, isUsedAsFloat);
        ReplaceValue(range.min, range.max);
    }

    public float Get() => IsUsedAsFloat || IsUsedAsPercent ? calculatedValue : calculatedRoundedValue;
    public int GetRounded() => IsUsedAsPercent ? throw new InvalidOperationException("Invalid usage") : calculatedRoundedValue;
    public float GetOriginal() => value;
    public float GetBonus() => bonus;

    /// <summary>
    /// A random value between the bounds; for a percentage, not converted to a fraction. For whole numbers the upper bound is excluded.
    /// </summary>
    public float GetRandom()
    {
        var dice = World.Current.Random.Engine;
        return IsUsedAsFloat
            ? dice.Range(calculatedMinValue, calculatedMaxValue) : dice.Range(Rounded(calculatedMinValue), Rounded(calculatedMaxValue));
    }

    public void ReplaceValue(float newValue)
    {
        value = minValue = maxValue = newValue;
        UpdateValue();
    }

    public void ReplaceValue(float newMinValue, float newMaxValue)
    {
        (minValue, maxValue) = (newMinValue, newMaxValue);
        value = (newMinValue + newMaxValue) * 0.5f;
        UpdateValue();
    }

    public void AddBonus(float change)
    {
        bonus += change;
        UpdateValue();
    }

    public void RemoveBonus(float change)
    {
        bonus -= change;
        UpdateValue();
    }

    public void AddPercent(float percent)
    {
        if (IsUsedAsPercent) bonus += percent;
        else percents += percent;
        UpdateValue();
    }

    public void AddFactor(float change)
    {
        factor *= change;
        UpdateValue();
    }

    public void Add(DataParameter mod) => Change(mod, 1);
    public void Remove(DataParameter mod) => Change(mod, -1);

    void Change(DataParameter mod, int sign)
    {
        if (!mod.IsValuePercent) AddBonus(sign * mod.Get());
        else if (IsUsedAsPercent) AddBonus(sign * mod.value);
        else AddPercent(sign * mod.Get());
    }

    public void AddRounded(DataParameter mod) => ChangeRounded(mod, 1);
    public void RemoveRounded(DataParameter mod) => ChangeRounded(mod, -1);

    void ChangeRounded(DataParameter mod, int sign)
    {
        if (mod.IsValuePercent) AddPercent(sign * mod.roundedValue / 100f);
        else AddBonus(sign * mod.roundedValue);
    }

    void UpdateValue()
    {
        calculatedMinValue = minValue * factor * percents + bonus;
        calculatedMaxValue = maxValue * factor * percents + bonus;
        var changed = value * factor * percents + bonus;
        calculatedValue = Limited(changed, calculatedMinValue, calculatedMaxValue);
        calculatedRoundedValue = Limited(Rounded(changed), Rounded(calculatedMinValue), Rounded(calculatedMaxValue));
        if (IsUsedAsPercent) calculatedValue /= 100;
    }

    /// <summary>The lower bound wins if a negative factor has swapped them.</summary>
    static T Limited<T>(T number, T low, T high) where T : IComparisonOperators<T, T, bool> => number < low ? low : number > high ? high : number;

    /// <summary>Rounds halves to the nearest even number; values outside the range of int are clamped.</summary>
    static int Rounded(float number) => (int)Math.Round((double)number);
}
