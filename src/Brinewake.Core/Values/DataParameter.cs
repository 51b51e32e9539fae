/*
 * Turns a parsed TemplateParameter into one concrete number, kept both exact and rounded. Init
 * interpolates between the template's ends and takes over its flags, which then decide whether Get
 * and GetString use the exact or the rounded number. Changes pass through ReplaceValue or Inverse,
 * which keep value and roundedValue in step; both fields are public, so code that writes one
 * directly must update the other.
 */
using System.Globalization;

namespace Brinewake.Core.Values;

/// <summary>A value chosen from a template parameter. For a percentage, "value" is 25 and Get returns 0.25.</summary>
public sealed class DataParameter
{
    public float value;
    public int roundedValue;

    /// <summary>The position of the value within its range, 0 to 100.</summary>
    public int RandomValue { get; private set; }
    public bool IsValuePercent { get; private set; }
    public bool IsUsedAsFloat { get; private set; }

    public DataParameter() { }
    public DataParameter(int percent) => RandomValue = percent;
    public DataParameter(TemplateParameter template) => Init(template, 0);

    public DataParameter(DataParameter source)
    {
        (value, roundedValue, RandomValue) = (source.value, source.roundedValue, source.RandomValue);
        (IsValuePercent, IsUsedAsFloat) = (source.IsValuePercent, source.IsUsedAsFloat);
    }

    public DataParameter(string text)
    {
        var template = new TemplateParameter(text);
        // Position 0 picks the low end of a range. Marking a plain number as float lets Get return
        // 2.5 instead of the rounded 2.
        Init(template.isValuePercent ? template.SetUsedAsPercent() : template.SetUsedAsFloat(), 0);
    }

    public void Init(TemplateParameter template) => Init(template, RandomValue);

    public void Init(TemplateParameter template, int percent)
    {
        // With "5/15" and percent 50 this gives 5 + 10 * 50 / 100 = 10.
        ReplaceValue(template.valueFrom + (template.valueTo - template.valueFrom) * percent / 100);
        IsValuePercent = template.isValuePercent;
        IsUsedAsFloat = template.isUsedAsFloat;
    }

    /// <summary>
    /// Stores only the position; value stays as it is until Init(template) is called.
    /// </summary>
    public void SetRandomValue(int percent) => RandomValue = Math.Clamp(percent, 0, 100);

    public float Get() => IsValuePercent ? value / 100 : IsUsedAsFloat ? value : roundedValue;
    public float GetOriginal() => value;
    public int GetRounded() => roundedValue;

    /// <summary>For display, without a sign.</summary>
    public string GetString() => Shown(IsUsedAsFloat || IsValuePercent ? value : roundedValue);
    public string GetRoundedString() => Shown(roundedValue);
    string Shown(float number) => Math.Abs(number).ToString("0.##", CultureInfo.InvariantCulture) + (IsValuePercent ? "%" : "");

    public override string ToString() => roundedValue.ToString(CultureInfo.InvariantCulture);
    public static implicit operator string(DataParameter parameter) => parameter.ToString();

    public void ReplaceValue(float v)
    {
        value = v;
        // Halves go to the even neighbour: 2.5 becomes 2, 3.5 becomes 4.
        roundedValue = (int)Math.Round((double)v);
    }

    public void Inverse()
    {
        value = -value;
        roundedValue = -roundedValue;
    }

    public DataParameter DeepCopy() => new(this);

    public void LevelUp(DataParameter step, int count)
    {
        // A percentage step on a plain number is a share of the value before the call, so it does
        // not compound: 40 with 10% and count 2 gives 40 + 4 * 2 = 48.
        var increment = !IsValuePercent && step.IsValuePercent ? value * (step.value / 100) : step.value;
        ReplaceValue(value + increment * count);
    }

    public void Add(DataParameter other) => ReplaceValue(value + SameKind(other));
    public void Remove(DataParameter other) => ReplaceValue(value - SameKind(other));
    /// <summary>
    /// Throws before ReplaceValue runs, so a mismatch leaves the value unchanged.
    /// </summary>
    float SameKind(DataParameter other) =>
        other.IsValuePercent == IsValuePercent ? other.value : throw new InvalidOperationException("Different value format.");
}
