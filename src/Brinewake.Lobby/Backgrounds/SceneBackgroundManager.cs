/*
 * Loads background scenes by key and hands them to the callback registered last. The dictionary
 * holds one BackgroundLoad per key, so a request for a scene still loading joins the wait, and one
 * for an opened scene is answered at once. Preloading in OnCreated takes the same path through
 * Load and counts scenesCount down on success and failure alike.
 */
namespace Brinewake.Lobby.Backgrounds;

/// <summary>Loads the scenes behind the lobby's screens, in addition to the lobby. They start hidden; each screen shows and hides its own.</summary>
public sealed class SceneBackgroundManager : Component, ISceneService
{
    const string SUFFIX = "_Scene";

    readonly Dictionary<string, BackgroundLoad> loads = [];
    string activeSceneName = "";
    SceneObject? activeBackroundScene;
    Action<SceneObject?>? onComplete;
    int scenesCount;

    public LobbyBackground[] scenesToPreload = [];

    /// <summary>The first screen waits for this. A scene that cannot be loaded delays nothing.</summary>
    public bool AllScenesLoaded => scenesCount == 0;

    protected override void OnCreated()
    {
        var keys = scenesToPreload.Select(background => Utils.WriteEnum(background) + SUFFIX).Distinct().ToArray();
        // Set before the loop, so AllScenesLoaded cannot hold while some scenes have not even been
        // requested.
        scenesCount = keys.Length;
        foreach (var key in keys) Load(key, _ => scenesCount--, () => scenesCount--);
    }

    /// <param name="onComplete">Replaces the previous callback, also for answers still to come.</param>
    /// <param name="onError">Called if the scene cannot be loaded. A later call tries again.</param>
    public void LoadScene(LobbyBackground sceneToLoad, Action<SceneObject?> onComplete, Action? onError = null)
    {
        this.onComplete = onComplete;
        // Without a last region there is no key to build, so the request ends here and neither
        // callback is called.
        if (sceneToLoad == LobbyBackground.CampaignRegionMap && UserProfile.LastRegionIndex == -1) return;
        var key = KeyOf(sceneToLoad);
        // Answered directly with the active scene, which is null before the first Show and is not
        // hidden again here. The comparison works only if a loaded scene's Name equals its key.
        if (sceneToLoad == LobbyBackground.None || key == activeSceneName) onComplete(activeBackroundScene);
        else Load(key, Show, onError);
    }

    public void LoadScene(string sceneToLoad, Action<SceneObject?> onComplete, Action? onError = null)
    {
        if (!Utils.TryParseEnum<LobbyBackground>(sceneToLoad, out var background))
            throw new ArgumentException($"Cцены с именем {sceneToLoad} нет в перечислении LobbyBackground");
        LoadScene(background, onComplete, onError);
    }

    /// <summary>
    /// The region map has one scene per region: a LastRegionIndex of 3 gives
    /// campaign_region_3_Scene.
    /// </summary>
    static string KeyOf(LobbyBackground background) =>
        Utils.WriteEnum(background) + (background == LobbyBackground.CampaignRegionMap ? "_" + UserProfile.LastRegionIndex : "") + SUFFIX;

    void Show(SceneObject scene)
    {
        EnableSceneObjects(scene, false);
        (activeSceneName, activeBackroundScene) = (scene.Name, scene);
        onComplete?.Invoke(scene);
    }

    void Load(string key, Action<SceneObject> opened, Action? failed)
    {
        if (!loads.TryGetValue(key, out var load)) load = Begin(key);
        if (load.Scene != null) opened(load.Scene);
        else load.Wait(opened, failed);
    }

    BackgroundLoad Begin(string key)
    {
        // Stored before loading starts, so a further request for the key finds this load and does
        // not start another.
        var load = loads[key] = new BackgroundLoad();
        World.Scenes.Load(GameStart.Scenes + key, beside: true, scene =>
        {
            EnableSceneObjects(scene, false);
            load.Open(scene);
        }, fault =>
        {
            World.Log.Warn($"The background {key} cannot be loaded: {fault.Message}");
            // Removed before the callbacks run, so one that asks for the scene again starts a new
            // load instead of joining the failed one.
            loads.Remove(key);
            load.Fail();
        });
        return load;
    }

    public static void EnableSceneObjects(SceneObject? scene, bool value)
    {
        if (scene.Exists()) scene.Active = value;
    }

    /// <summary>
    /// Checks only that the enumeration knows the name, not that the scene can be loaded.
    /// </summary>
    public bool SceneRegistered(string name) => Utils.TryParseEnum<LobbyBackground>(name, out _);
}
