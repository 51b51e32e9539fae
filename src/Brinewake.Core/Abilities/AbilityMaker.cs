using System.Collections.Concurrent;

namespace Brinewake.Core.Abilities;

/// <summary>Creates abilities: finds the class that a kind names and fills it from its table row.</summary>
static class AbilityMaker
{
    [Shared("what a kind names never changes")]
    static readonly ConcurrentDictionary<(Enum Kind, bool ForCrew), Type?> classes = new();

    public static IAbility? Make(AbstractBaseAbilityTemplate template, Enum kind, bool forCrew = false) =>
        ClassOf(kind, forCrew) is { } made ? (IAbility)Activator.CreateInstance(made, template)! : null;

    /// <summary>Some crew abilities share their name with a weapon ability, so each side looks among its own classes first.</summary>
    public static Type? ClassOf(Enum kind, bool forCrew = false) => classes.GetOrAdd((kind, forCrew), static key =>
    {
        var name = NameOf(key.Kind);
        return GameCode.Types
            .Where(type => type.Name == name && type.IsAssignableTo(typeof(IAbility)))
            .OrderByDescending(type => type.Namespace!.Contains("Crews") == key.ForCrew)
            .FirstOrDefault();
    });

    /// <summary>The class name of a kind; null for kinds that nothing creates any more.</summary>
    public static string? NameOf(Enum kind) => Utils.GetAttributeOfType<MakesAttribute>(kind) is { } told ? told.Ability : kind.ToString();
}
