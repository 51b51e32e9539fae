namespace Brinewake.Core.Abilities;

/// <summary>Finds the kind by which the tables name an ability's class.</summary>
public static class AbilityKind<TKind> where TKind : struct, Enum
{
    [Shared("what a kind names never changes")]
    static readonly Dictionary<string, TKind> byClass =
        Utils.GetEnumValues<TKind>().Where(kind => AbilityMaker.NameOf(kind) != null).ToDictionary(kind => AbilityMaker.NameOf(kind)!);

    public static TKind Of(object ability) => byClass[ability.GetType().Name];
}
