using System.Runtime.CompilerServices;

namespace Brinewake.Core.Events;

/// <summary>The type of an event's argument, or the type's name if it is defined in a higher project. Several values come as a tuple.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CarriesAttribute(params object[] parts) : Attribute
{
    public bool Fits(object argument) => parts.Length == 1
        ? Is(argument, parts[0])
        : argument is ITuple tuple && tuple.Length == parts.Length && Enumerable.Range(0, parts.Length).All(i => Is(tuple[i], parts[i]));

    static bool Is(object? value, object part)
    {
        if (part is Type known) return value == null || known.IsInstanceOfType(value);
        var type = value?.GetType();
        while (type != null && type.Name != (string)part) type = type.BaseType;
        return value == null || type != null;
    }
}
