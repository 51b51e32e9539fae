/*
 * Chooses one set of weather settings and paints the sea, foam, clouds and background from it.
 * SetEnvironmentEffects swaps currentSettings and announces the change but repaints nothing
 * itself; materials and scenery follow when ApplyObjectRendererEffect and SpawnBackEnvironment are
 * next called. One weather object and one background object are kept, and a new one replaces its
 * predecessor.
 */
namespace Brinewake.Presentation.Sea;

/// <summary>The weather. It stays when the scene changes.</summary>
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
        public required EnvironmentEffectsSettings settings;
    }

    public EnvironmentEffect[] environmentEffectsData = [];
    SceneObject? weatherEffects, backEnvironment;

    public EnvironmentEffectsSettings currentSettings { get; private set; } = null!;
    /// <summary>The sky that belongs to the weather, for whoever draws it.</summary>
    public string Sky { get; private set; } = "";

    /// <summary>
    /// The first entry serves as the default, so environmentEffectsData needs at least one entry
    /// before this runs, or the index throws.
    /// </summary>
    protected override void OnAwake() => currentSettings = environmentEffectsData[0].settings;

    public void SetEnvironmentEffects(EnvironmentName environmentName)
    {
        // An environment without an entry gets the settings of the first one: with Default and
        // Rain listed in that order, asking for Fog gives those of Default.
        currentSettings = (Array.Find(environmentEffectsData, effect => effect.environmentName == environmentName) ?? environmentEffectsData[0]).settings;
        // Sent after the assignment, so that listeners reading currentSettings find the new
        // weather.
        GlobalEventManager.SendEvent(GlobalEvents.EnvironmentEffectsChanged);
    }

    public void ApplyObjectRendererEffect(EnvironmentEffectsSettings.RendererObjectType type, Model material, SceneObject objectTransform)
    {
        var now = currentSettings;
        switch (type)
        {
            case EnvironmentEffectsSettings.RendererObjectType.OceanPerspective:
                // Both sea views share the weatherEffects field, so painting one view removes the
                // weather that was spawned for the other.
                weatherEffects = Replace(weatherEffects, now.perspectiveWeatherEffectsPrefab, objectTransform);
                Paint(material, now.perspectiveOceanMainColor, now.perspectiveOceanSecondColor, now.perspectiveOceanSunColor);
                // The horizon colour is set for the perspective view alone, which is why it stays
                // outside Paint.
                material.Colours["Color_087f65b1284b490fa7f732f43b25702f"] = now.perspectiveOceanHorizonColor;
                break;
            case EnvironmentEffectsSettings.RendererObjectType.OceanOrthographic:
                weatherEffects = Replace(weatherEffects, now.orthographicWeatherEffectsPrefab, objectTransform);
                Paint(material, now.orthographicOceanMainColor, now.orthographicOceanSecondColor, now.orthographicOceanSunColor);
                break;
            case EnvironmentEffectsSettings.RendererObjectType.Foam: material.Colours["Color_e93eaf8f88ec4b138031bc487c14d18a"] = now.foamColor; break;
            case EnvironmentEffectsSettings.RendererObjectType.Clouds: material.Colours["_Color"] = now.cloudsColor; break;
        }
    }

    static void Paint(Model ocean, Colour main, Colour second, Colour sun) =>
        (ocean.Colours["Color_22F63416"], ocean.Colours["Color_19A88B4F"], ocean.Colours["Color_2692f5d3884e43649bf63b4b052dc60d"]) = (main, second, sun);

    public void SpawnBackEnvironment(EnvironmentEffectsSettings.BackEnvironmentType type, SceneObject objectTransform)
    {
        // Sky is refreshed only here, so after a change of weather it keeps its old value until
        // the next spawn.
        Sky = currentSettings.skyboxMaterial;
        backEnvironment = Replace(backEnvironment, type switch
        {
            EnvironmentEffectsSettings.BackEnvironmentType.Lobby => currentSettings.lobbyBackEnvironment,
            EnvironmentEffectsSettings.BackEnvironmentType.Shipyard => currentSettings.shipyardBackEnvironment,
            _ => currentSettings.findEnemyBackEnvironment,
        }, objectTransform);
    }

    /// <summary>
    /// The old object is destroyed even when the new settings have no prefab; the result is then
    /// null, which clears the caller's field.
    /// </summary>
    static SceneObject? Replace(SceneObject? old, Template<SceneObject>? next, SceneObject parent)
    {
        old?.Destroy();
        return next?.Copy(parent);
    }
}
