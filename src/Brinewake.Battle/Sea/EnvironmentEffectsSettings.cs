/*
 * Plain data, one set per weather, which EnvironmentEffectsManager reads when it paints models and
 * spawns precipitation, sky and scenery.
 */
namespace Brinewake.Battle.Sea;

/// <summary>The settings of one kind of weather: colours of water, foam and clouds, and precipitation.</summary>
public sealed class EnvironmentEffectsSettings
{
    public enum RendererObjectType { OceanPerspective, OceanOrthographic, Foam, Clouds }
    public enum BackEnvironmentType { Lobby, Shipyard, FindEnemy }

    /// <summary>
    /// Null means no precipitation.
    /// </summary>
    public Template<SceneObject>? perspectiveWeatherEffectsPrefab, orthographicWeatherEffectsPrefab;
    /// <summary>
    /// A colour left at its default is transparent, so the model keeps its usual one.
    /// </summary>
    public Colour perspectiveOceanMainColor, perspectiveOceanSecondColor, perspectiveOceanSunColor, perspectiveOceanHorizonColor;
    public Colour orthographicOceanMainColor, orthographicOceanSecondColor, orthographicOceanSunColor;
    public Colour foamColor, cloudsColor;
    public string skyboxMaterial = "";
    public Template<SceneObject>? lobbyBackEnvironment, shipyardBackEnvironment, findEnemyBackEnvironment;
}
