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
        var told = Utils.GetAttributeOfType<MakesAttribute>(key.Kind);
        var name = told == null ? key.Kind.ToString() : told.Ability;
        return GameCode.Types
            .Where(type => type.Name == name && type.IsAssignableTo(typeof(IAbility)))
            .OrderByDescending(type => type.Namespace!.Contains("Crews") == key.ForCrew)
            .FirstOrDefault();
    });
}
