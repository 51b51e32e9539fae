/*
 * Turns an icon folder and a name into one resource id and leaves loading and caching to
 * AbstractResourcesFactory. The named methods only choose the folder. They differ in what happens
 * without a picture: those that go through GetIconAsync never call back, while those that go
 * through GetThingAsync deliver the question mark.
 */
namespace Brinewake.Core.Loading;

/// <summary>Loads pictures by icon folder and name.</summary>
public sealed class SpriteFactory : AbstractResourcesFactory<Sprite>
{
    /// <summary>
    /// Folder names below the factory's own folder. They are part of the address, so they must
    /// match the folders of the assets.
    /// </summary>
    public const string
        TYPE_ABILITY = "Ability", TYPE_CAMPAIGN = "Campaign", TYPE_LOOTBOX = "LootBox", TYPE_SHOP = "Shop",
        TYPE_DIALOG_PORTRAIT = "DialogPortraits", TYPE_BOOSTER = "Booster", TYPE_SHIP_BLUEPRINT = "ShipBlueprints",
        TYPE_LEAGUES = "Leagues", TYPE_SHORT_EVENTS = "ShortEvents", TYPE_ACHIEVEMENTS = "Achievements",
        TYPE_MISSIONS = "Missions", TYPE_SKIRMISH_LEAGUE = "SkirmishLeague", TYPE_REGION_ICONS = "RegionIcons";

    [Shared("a constant")] static readonly Sprite unknown = new("icon/help-circle");

    /// <summary>
    /// Passes no error callback: if the load fails, onLoadCallback does not run, and a failure
    /// already remembered is not logged again.
    /// </summary>
    public void GetIconAsync(string id, Action<Sprite> onLoadCallback, string path = "") => GetOriginalAssetAsync(In(path, id), onLoadCallback);
    public void GetIconAsync(IUIHelper template, Action<Sprite> onLoadCallback) =>
        GetThingAsync(template.GetIconType(), template.GetIconName(), onLoadCallback);

    /// <summary>Screens wait until each of their things has a picture, so one without any shows a question mark.</summary>
    void GetThingAsync(string path, string id, Action<Sprite> onLoad) => GetOriginalAssetAsync(In(path, id), onLoad, () => onLoad(unknown));
    /// <summary>
    /// Loads inside the call. A missing picture gives null and a warning instead of an error, so
    /// callers must check the result.
    /// </summary>
    public Sprite? GetIcon(string id, string path = "") => GetOriginalAsset(In(path, id), logErrorIsEnable: false);

    /// <summary>
    /// The result is also the cache key: "Shop" and "gem" give "Shop/gem", and an empty path gives
    /// just "gem".
    /// </summary>
    static string In(string path, string id) => path.Length == 0 ? id : path + "/" + id;

    public void GetAbilityIconAsync(string id, Action<Sprite> onLoad) => GetIconAsync(id, onLoad, TYPE_ABILITY);
    public void GetCampaignIconAsync(string id, Action<Sprite> onLoad) => GetIconAsync(id, onLoad, TYPE_CAMPAIGN);
    /// <summary>
    /// Uses the fallback picture, so onLoad also runs when the box has no icon.
    /// </summary>
    public void GetLootBoxIconAsync(string id, Action<Sprite> onLoad) => GetThingAsync(TYPE_LOOTBOX, id, onLoad);
    public void GetShopIconAsync(string id, Action<Sprite> onLoad) => GetIconAsync(id, onLoad, TYPE_SHOP);
    public void GetDialogPortraitAsync(string id, Action<Sprite> onLoad) => GetIconAsync(id, onLoad, TYPE_DIALOG_PORTRAIT);
    public Sprite? GetDialogPortrait(string id) => GetIcon(id, TYPE_DIALOG_PORTRAIT);
    public void GetBoosterIconAsync(string id, Action<Sprite> onLoad) => GetIconAsync(id, onLoad, TYPE_BOOSTER);
    public void GetShipBlueprintIconAsync(string shipTemplateId, Action<Sprite> onLoad) => GetIconAsync(shipTemplateId, onLoad, TYPE_SHIP_BLUEPRINT);
    public void GetLeaguesIconAsync(string leagueId, Action<Sprite> onLoad) => GetIconAsync(leagueId, onLoad, TYPE_LEAGUES);
    public void GetAchievementIconAsync(string id, Action<Sprite> onLoad) => GetIconAsync(id, onLoad, TYPE_ACHIEVEMENTS);
    public void GetMissionIconAsync(string id, Action<Sprite> onLoad) => GetIconAsync(id, onLoad, TYPE_MISSIONS);
    public void GetSkirmishLeagueIconAsync(string id, Action<Sprite> onLoad) => GetIconAsync(id, onLoad, TYPE_SKIRMISH_LEAGUE);
    public void GetRegionIconsAsync(string id, Action<Sprite> onLoad) => GetIconAsync(id, onLoad, TYPE_REGION_ICONS);
}
