namespace Brinewake.Benchmarks;

/// <summary>A measured value with its upper limit, or a lower one if more is better.</summary>
sealed record Figure(string What, double Value, string Unit = "", double? AtMost = null, double? AtLeast = null)
{
    public bool Holds => !(Value > AtMost) && !(Value < AtLeast);
}
