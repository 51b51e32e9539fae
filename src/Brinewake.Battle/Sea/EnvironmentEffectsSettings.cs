namespace Brinewake.Battle.Sea;

/// <summary>One kind of weather: the colours of the water, its foam and the clouds, and what falls from the sky.</summary>
public sealed class EnvironmentEffectsSettings
{
    public enum RendererObjectType { OceanPerspective, OceanOrthographic, Foam, Clouds }
    public enum BackEnvironmentType { Lobby, Shipyard, FindEnemy }

    public Template<SceneObject>? perspectiveWeatherEffectsPrefab, orthographicWeatherEffectsPrefab;
    public Colour perspectiveOceanMainColor, perspectiveOceanSecondColor, perspectiveOceanSunColor, perspectiveOceanHorizonColor;
    public Colour orthographicOceanMainColor, orthographicOceanSecondColor, orthographicOceanSunColor;
    public Colour foamColor, cloudsColor;
    public string skyboxMaterial = "";
    public Template<SceneObject>? lobbyBackEnvironment, shipyardBackEnvironment, findEnemyBackEnvironment;
}
