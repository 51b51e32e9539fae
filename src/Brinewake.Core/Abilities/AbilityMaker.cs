using System.Collections.Concurrent;

namespace Brinewake.Core.Abilities;

/// <summary>Finds the class that a kind of ability names and makes one with its row.</summary>
static class AbilityMaker
{
    [Shared("what a kind names never changes")]
    static readonly ConcurrentDictionary<(Enum Kind, bool ForCrew), Type?> classes = new();

    public static IAbility? Make(AbstractBaseAbilityTemplate template, Enum kind, bool forCrew = false) =>
        ClassOf(kind, forCrew) is { } made ? (IAbility)Activator.CreateInstance(made, template)! : null;

    /// <summary>Some crew abilities share their name with one for guns: each maker looks among its own first.</summary>
    public static Type? ClassOf(Enum kind, bool forCrew = false) => classes.GetOrAdd((kind, forCrew), static key =>
    {
        var name = NameOf(key.Kind);
        return GameCode.Types
            .Where(type => type.Name == name && type.IsAssignableTo(typeof(IAbility)))
            .OrderByDescending(type => type.Namespace!.Contains("Crews") == key.ForCrew)
            .FirstOrDefault();
    });

    /// <summary>How the class of a kind is called; null for kinds that nothing makes any more.</summary>
    public static string? NameOf(Enum kind) => Utils.GetAttributeOfType<MakesAttribute>(kind) is { } told ? told.Ability : kind.ToString();
}
