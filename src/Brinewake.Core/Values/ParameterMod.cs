namespace Brinewake.Core.Values;

/// <summary>One change of a parameter by an upgrade.</summary>
public sealed class ParameterMod : IAfterRead
{
    [Column("param")] public Parameter parameter;
    [Column("value")] public string rawValue = "0";
    public DataParameter mod = new();

    void IAfterRead.AfterRead() => mod = new(rawValue);
}
