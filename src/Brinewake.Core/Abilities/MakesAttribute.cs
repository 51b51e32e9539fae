namespace Brinewake.Core.Abilities;

/// <summary>Names the ability's class where it differs from the kind's name; null for kinds that nothing creates any more.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MakesAttribute(string? ability) : Attribute
{
    public string? Ability => ability;
}
