namespace Brinewake.Benchmarks;

/// <summary>A measured value and what it may be at the most, or at the least where more is better.</summary>
sealed record Figure(string What, double Value, string Unit = "", double? AtMost = null, double? AtLeast = null)
{
    public bool Holds => !(Value > AtMost) && !(Value < AtLeast);
}
