/*
 * Chains up to three effects: the source effect on the caster, then the target effect on each
 * target, then the result on the same target. Each stage starts from the callback of the one
 * before, either at once or when its camera or particle effect reports back. A stage without a
 * file passes on null, so the chain continues without it. The chain runs once after the start, and
 * Use repeats it.
 */
namespace Brinewake.Lobby.Developers.Trials;

/// <summary>Plays the visual effects of an ability: on the ship that uses it, on its target, and its result.</summary>
public sealed class ActiveAbilityAnimationTestingScript : Component
{
    /// <summary>
    /// Names cuts these prefixes off the content keys and Show puts them back:
    /// "effects/_source_fog" is listed as "_fog" and requested as "_source_fog".
    /// </summary>
    const string Source = "_source", Target = "_target", Effect = "_effect";
    const float SecondsBeforeFirst = 2;

    /// <summary>Duration of an effect in seconds.</summary>
    readonly DataParameter value2 = new(new TemplateParameter("5"));

    public ShipObject? casterShip;
    public ShipObject[] targets = [];
    public string abilityName = "";

    public string AbilityAnimation => abilityName;
    public ShipObject[] GetTargets() => targets;

    /// <summary>All abilities that have visual effects.</summary>
    public static IEnumerable<string> Names(Content content) => content.Keys
        .Select(key => Array.Find([Source, Target, Effect], kind => key.StartsWith("effects/" + kind, StringComparison.Ordinal)) is { } kind
            ? key["effects/".Length..][kind.Length..] : "")
        .Where(name => name.Length > 0).Distinct().Order(StringComparer.Ordinal).DefaultIfEmpty("");

    protected override void OnStarted()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Run(UseSoon());
    }

    IEnumerator<Wait> UseSoon()
    {
        // Use does nothing without a caster and a target, so models that take longer to load miss
        // this automatic run.
        yield return Wait.Seconds(SecondsBeforeFirst);
        Use();
    }

    public void Use()
    {
        if (targets.Length == 0 || casterShip == null) return;
        Show(Source, casterShip, seen =>
        {
            // A camera effect hands over when it applies, and particles when they are destroyed.
            // Anything else, or no effect at all, hands over at once.
            if (seen?.Get<CameraAnimationEffect>() is { } camera) camera.SetOnApplyCallback(ApplyToAll);
            else if (seen?.Get<ParticleSystemEffect>() is { } particles) particles.SetOnDestroyCallback(ApplyToAll);
            else ApplyToAll();
        });
    }

    void ApplyToAll()
    {
        foreach (var target in targets) Apply(target);
    }

    public void Apply(ShipObject target) => Show(Target, target, seen =>
    {
        // Unlike in Use, particles are not waited for, so the result starts together with them.
        if (seen?.Get<CameraAnimationEffect>() is { } camera) camera.SetOnApplyCallback(() => ApplyEffect(target));
        else ApplyEffect(target);
    });

    public void ApplyEffect(ShipObject target) => Show(Effect, target, seen =>
    {
        if (seen == null) return;
        // Material and particle effects are given the duration. Any other effect is destroyed by
        // DestroyLater after the same time.
        if (seen.Get<MaterialAnimationEffect>() is { } material) material.SetDuration(value2.Get());
        else if (seen.Get<ParticleSystemEffect>() is { } particles) particles.SetDuration(value2.Get());
        else Run(DestroyLater(seen));
    });

    IEnumerator<Wait> DestroyLater(SceneObject seen)
    {
        yield return Wait.Seconds(value2.Get());
        // The effect was placed on a ship and may have gone with her during the wait.
        if (seen.Exists()) seen.Destroy();
    }

    /// <summary>Shows an effect on a ship, at the offset and rotation given in its file. If there is no such file, "then" receives null.</summary>
    void Show(string kind, ShipObject on, Action<SceneObject?> then)
    {
        // If the ship is already gone, the chain ends here without a call to "then". If she goes
        // during the load, "then" receives null.
        if (!on.Exists()) return;
        ResourcesManager.EffectsFactory.GetOriginalAssetAsync(kind + abilityName,
            asset => then(on.Exists() ? asset.Copy(on.Object) : null), () => then(null));
    }
}
