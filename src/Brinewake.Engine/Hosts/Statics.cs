using System.Reflection;

namespace Brinewake.Engine.Hosts;

/// <summary>Finds mutable statics, which would leak state from one game or thread into another. A test checks that there are none.</summary>
public static class Statics
{
    public static IEnumerable<string> ThatOutliveAGame(Assembly assembly) =>
        from type in assembly.GetTypes()
        where !type.Name.Contains('<') && !type.IsEnum
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        where !field.IsLiteral && !field.IsDefined(typeof(SharedAttribute)) && !IsFixed(field)
        select $"{type.Name}.{field.Name}";

    static bool IsFixed(FieldInfo field) => field.IsInitOnly
        && (field.FieldType.IsValueType || field.FieldType == typeof(string) || field.FieldType == typeof(Type)
            || field.FieldType.Name.StartsWith("PerWorld") || field.FieldType.Name.StartsWith("Frozen"));
}
