/*
 * Reflects on a class once and caches the result, so that creating and filling its objects needs
 * no new search. Of is the only way in; the private constructor notes the overridden hooks, the
 * Construct methods and the settable members. Arguments then fetches from Services what a method's
 * parameters ask for.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brinewake.Engine.Templating;

/// <summary>What the engine knows of a class: its hooks, what Construct asks for, and which members a template may fill.</summary>
sealed class Kind
{
    [Shared("what classes look like never changes")] static readonly ConcurrentDictionary<Type, Kind> all = new();
    [Shared("a cache of the same")] static readonly NullabilityInfoContext nullability = new();
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Two threads may both build a Kind for a new type, but GetOrAdd gives both the one that was
    /// stored.
    /// </summary>
    public static Kind Of(Type type) => all.TryGetValue(type, out var kind) ? kind : all.GetOrAdd(type, t => new Kind(t));

    public readonly Type Type;
    public readonly bool HasFrame, HasLate, HasStep, HasLateStep, HasRequired, HasStarted;
    /// <summary>The Construct methods of the class and its bases, the base first, with what each asks for.</summary>
    public readonly List<(MethodInvoker Method, (Type Type, bool Optional)[] Needs)> Constructs = [];
    /// <summary>
    /// Case is ignored, so "viewHeight" in a file finds ViewHeight.
    /// </summary>
    public readonly Dictionary<string, Member> Members = new(StringComparer.OrdinalIgnoreCase);

    Kind(Type type)
    {
        Type = type;
        HasFrame = Overrides(nameof(Component.OnFrame));
        HasLate = Overrides(nameof(Component.OnLateFrame));
        HasStep = Overrides(nameof(Component.OnStep));
        HasLateStep = Overrides(nameof(Component.OnLateStep));
        HasStarted = Overrides(nameof(Component.OnStarted));
        // The walk goes from the class up to its bases, and inserting at 0 turns the order round.
        // DeclaredOnly keeps an inherited Construct from being listed twice.
        for (var at = type; at != null; at = at.BaseType)
            if (at.GetMethod("Construct", Own | BindingFlags.DeclaredOnly) is { } construct)
                Constructs.Insert(0, (MethodInvoker.Create(construct), [.. construct.GetParameters().Select(p => (p.ParameterType, IsOptional(p)))]));
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (!field.IsInitOnly) Members[field.Name] = new Member(field.Name, field.FieldType, IsRequired(field), field.SetValue,
                field.GetCustomAttribute<TextAfterAttribute>()?.Beginning);
        // Init-only setters count as public setters here, so such properties can be filled too.
        // Indexers are left out because they need an argument.
        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
            if (property.SetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0)
                Members[property.Name] = new Member(property.Name, property.PropertyType, IsRequired(property), property.SetValue);
        HasRequired = Members.Values.Any(member => member.Required);

        // A hook may take a float or nothing, so both forms are looked up. It counts only if
        // declared below Component, so the engine can tell classes that merely inherit it.
        bool Overrides(string hook) => type.GetMethod(hook, Own, [typeof(float)]) is { } method && method.DeclaringType != typeof(Component)
            || type.GetMethod(hook, Own, []) is { } plain && plain.DeclaringType != typeof(Component);
    }

    static bool IsRequired(MemberInfo member) => member.IsDefined(typeof(RequiredMemberAttribute));

    static bool IsOptional(ParameterInfo parameter)
    {
        // NullabilityInfoContext is not thread-safe and this one is shared, hence the lock.
        lock (nullability) return parameter.HasDefaultValue || nullability.Create(parameter).WriteState == NullabilityState.Nullable;
    }

    /// <summary>
    /// Needs a public constructor without parameters. Reflection doesn't enforce "required", which
    /// is why Members records it.
    /// </summary>
    public object Create() => Activator.CreateInstance(Type)!;

    public static object?[] Arguments(MethodBase method, Services services) =>
        [.. method.GetParameters().Select(p => IsOptional(p) ? services.Find(p.ParameterType) : services.Get(p.ParameterType))];
}
