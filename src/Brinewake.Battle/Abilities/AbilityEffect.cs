namespace Brinewake.Battle.Abilities;

/// <summary>A visual effect of an ability, loaded asynchronously. Show and Hide also work before it has arrived.</summary>
public sealed class AbilityEffect(string key)
{
    SceneObject? wearer, effect;
    Vector3? place;
    bool shown;

    /// <summary>Attaches the effect to an object once it has been loaded, unless Remove was called before.</summary>
    /// <param name="position">Defaults to the position of the object.</param>
    public void Attach(SceneObject? parent, Vector3? position = null)
    {
        (wearer, place) = (parent, position);
        if (key.Length == 0 || parent == null) return;
        Load(key, asset =>
        {
            if (wearer != parent || !parent.Exists() || effect.Exists()) return;
            effect = asset.Copy(parent);
            effect.Active = shown;
            if (position is { } point) effect.WorldPosition = point;
        });
    }

    public void Show(bool value = true)
    {
        shown = value;
        if (effect.Exists()) effect.Active = value;
        // Since the last time, it has ended by itself.
        else if (value && effect != null) Attach(wearer, place);
    }

    public void Hide() => Show(false);

    /// <summary>Particles in the air remain until they have faded.</summary>
    public void Remove()
    {
        if (effect.Exists() && effect.InUse && effect.Get<ParticleSystemEffect>() is { } particles) particles.Finish(finishTrail: true);
        else if (effect.Exists()) effect.Destroy();
        wearer = effect = null;
    }

    public static void Load(string key, Action<Template<SceneObject>> callback) =>
        ResourcesManager.EffectsFactory.GetOriginalAssetAsync(key, callback);

    /// <summary>Spawns an effect that ends by itself.</summary>
    public static void Place(string key, SceneObject? parent, Vector3? position = null, Quaternion? rotation = null)
    {
        if (key.Length == 0 || parent == null) return;
        Load(key, asset =>
        {
            if (parent.Exists()) ObjectPool.Spawn(asset, position ?? parent.WorldPosition, rotation ?? parent.WorldRotation, parent);
        });
    }
}
