namespace Brinewake.Lobby.Developers.Trials;

/// <summary>Plays what is seen of an ability: at the ship that uses it, at those it is aimed at, and then its effect on them.</summary>
public sealed class ActiveAbilityAnimationTestingScript : Component
{
    const string Source = "_source", Target = "_target", Effect = "_effect";
    const float SecondsBeforeFirst = 2;

    /// <summary>Seconds that an effect lasts.</summary>
    readonly DataParameter value2 = new(new TemplateParameter("5"));

    public ShipObject? casterShip;
    public ShipObject[] targets = [];
    public string abilityName = "";

    public string AbilityAnimation => abilityName;
    public ShipObject[] GetTargets() => targets;

    /// <summary>Every ability of which there is something to see.</summary>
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
        yield return Wait.Seconds(SecondsBeforeFirst);
        Use();
    }

    public void Use()
    {
        if (targets.Length == 0 || casterShip == null) return;
        Show(Source, casterShip, seen =>
        {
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
        if (seen?.Get<CameraAnimationEffect>() is { } camera) camera.SetOnApplyCallback(() => ApplyEffect(target));
        else ApplyEffect(target);
    });

    public void ApplyEffect(ShipObject target) => Show(Effect, target, seen =>
    {
        if (seen == null) return;
        if (seen.Get<MaterialAnimationEffect>() is { } material) material.SetDuration(value2.Get());
        else if (seen.Get<ParticleSystemEffect>() is { } particles) particles.SetDuration(value2.Get());
        else Run(DestroyLater(seen));
    });

    IEnumerator<Wait> DestroyLater(SceneObject seen)
    {
        yield return Wait.Seconds(value2.Get());
        if (seen.Exists()) seen.Destroy();
    }

    /// <summary>On the ship, as far from her middle and turned as its file says; "then" comes without it when there is no such file.</summary>
    void Show(string kind, ShipObject on, Action<SceneObject?> then)
    {
        if (!on.Exists()) return;
        ResourcesManager.EffectsFactory.GetOriginalAssetAsync(kind + abilityName,
            asset => then(on.Exists() ? asset.Copy(on.Object) : null), () => then(null));
    }
}
