/*
 * Holds the settings of the current weather and applies them to the scene. SetEnvironmentEffects
 * chooses the settings and then sends an event; objects that listen for it call
 * ApplyObjectRendererEffect, which colours their model and, for oceans, also spawns precipitation.
 * SpawnBackEnvironment sets the sky and the scenery separately. The manager remembers one
 * precipitation object and one scenery object, so that each new one replaces the last.
 */
namespace Brinewake.Battle.Sea;

/// <summary>The weather, which is kept when the scene changes.</summary>
public sealed class EnvironmentEffectsManager : SingletonAutoCreateBehaviour<EnvironmentEffectsManager>
{
    public enum EnvironmentName
    {
        [Name("dafault")] Default = 0,
        [Name("rain")] Rain = 1,
        [Name("fog")] Fog = 2,
        [Name("frost")] Frost = 3,
        [Name("test")] Test = 99,
    }

    public sealed class EnvironmentEffect
    {
        public EnvironmentName environmentName;
        public EnvironmentEffectsSettings settings = new();
    }

    public EnvironmentEffect[] environmentEffectsData = [];
    SceneObject? weatherEffects, backEnvironment;

    public EnvironmentEffectsSettings currentSettings { get; private set; } = null!;
    /// <summary>The sky for the current weather; read by the renderer.</summary>
    public string Sky { get; private set; } = "";

    /// <summary>
    /// The first entry is the starting weather and also the fallback for unknown names, so the
    /// array must not be empty.
    /// </summary>
    protected override void OnAwake() => currentSettings = environmentEffectsData[0].settings;

    public void SetEnvironmentEffects(EnvironmentName environmentName)
    {
        // The settings change before the event is sent, because listeners read currentSettings
        // while they handle it.
        currentSettings =
            (Array.Find(environmentEffectsData, effect => effect.environmentName == environmentName) ?? environmentEffectsData[0]).settings;
        GlobalEventManager.SendEvent(GlobalEvents.EnvironmentEffectsChanged);
    }

    public void ApplyObjectRendererEffect(EnvironmentEffectsSettings.RendererObjectType type, Model material, SceneObject objectTransform)
    {
        var now = currentSettings;
        switch (type)
        {
            case EnvironmentEffectsSettings.RendererObjectType.OceanPerspective:
                // Both kinds of ocean share this field, so whichever is applied last removes the
                // precipitation of the other.
                weatherEffects = Replace(weatherEffects, now.perspectiveWeatherEffectsPrefab, objectTransform);
                Paint(material, now.perspectiveOceanMainColor, now.perspectiveOceanSecondColor, now.perspectiveOceanSunColor);
                // Only the perspective ocean has a horizon to colour.
                Paint(material, "horizon", now.perspectiveOceanHorizonColor);
                break;
            case EnvironmentEffectsSettings.RendererObjectType.OceanOrthographic:
                weatherEffects = Replace(weatherEffects, now.orthographicWeatherEffectsPrefab, objectTransform);
                Paint(material, now.orthographicOceanMainColor, now.orthographicOceanSecondColor, now.orthographicOceanSunColor);
                break;
            case EnvironmentEffectsSettings.RendererObjectType.Foam: Paint(material, "foam", now.foamColor); break;
            case EnvironmentEffectsSettings.RendererObjectType.Clouds: Paint(material, "cloud", now.cloudsColor); break;
        }
    }

    static void Paint(Model ocean, Colour main, Colour second, Colour sun)
    {
        Paint(ocean, "middle", main);
        Paint(ocean, "deep", second);
        Paint(ocean, "shoal", sun);
    }

    /// <summary>Parts whose colour is transparent in the weather's settings keep their usual colour.</summary>
    static void Paint(Model model, string part, Colour colour)
    {
        // Removing the entry, rather than skipping it, also clears the colour left by the previous
        // weather. If fog paints the foam grey and the next weather has a transparent foam colour,
        // the grey disappears.
        if (colour.A == 0) model.Colours.Remove(part);
        else model.Colours[part] = colour;
    }

    public void SpawnBackEnvironment(EnvironmentEffectsSettings.BackEnvironmentType type, SceneObject objectTransform)
    {
        // Sky is set only here, so a change of weather alone leaves it as it was until the scenery
        // is spawned again.
        Sky = currentSettings.skyboxMaterial;
        backEnvironment = Replace(backEnvironment, type switch
        {
            EnvironmentEffectsSettings.BackEnvironmentType.Lobby => currentSettings.lobbyBackEnvironment,
            EnvironmentEffectsSettings.BackEnvironmentType.Shipyard => currentSettings.shipyardBackEnvironment,
            _ => currentSettings.findEnemyBackEnvironment,
        }, objectTransform);
    }

    static SceneObject? Replace(SceneObject? old, Template<SceneObject>? next, SceneObject parent)
    {
        // The old object goes even if there is no new template; the result is then null and the
        // place stays empty.
        old?.Destroy();
        return next?.Copy(parent);
    }
}
