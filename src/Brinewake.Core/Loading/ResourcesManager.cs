namespace Brinewake.Core.Loading;

/// <summary>Where everybody gets assets from. Its template gives each factory its folder.</summary>
public sealed class ResourcesManager : SingletonAutoCreateBehaviour<ResourcesManager>
{
    public required ObjectsFactory shipsFactory, effectsFactory, itemObjectsFactory, campaignRegionsFactory, backgroundsFactory,
        qualityObjectsFactory, dialogCharactersFactory, regionCardsFactory, tutorialDataFactory, equipmentFactory, infoSpriteSheetFactory, uIFactory;
    public required SpriteFactory itemsIconsFactory;
    /// <summary>Those of a higher floor: each adds its own property of that name there.</summary>
    public required IAssetsFactory weaponSettingsFactory, screensFactory, dialogFactory, additionalDialogObjectFactory;

    public static ObjectsFactory ShipsFactory => Instance.shipsFactory;
    public static SpriteFactory ItemsIconsFactory => Instance.itemsIconsFactory;
    public static ObjectsFactory EffectsFactory => Instance.effectsFactory;
    public static ObjectsFactory ItemObjectsFactory => Instance.itemObjectsFactory;
    public static ObjectsFactory CampaignRegionsFactory => Instance.campaignRegionsFactory;
    public static ObjectsFactory BackgroundsFactory => Instance.backgroundsFactory;
    public static ObjectsFactory QualityObjectsFactory => Instance.qualityObjectsFactory;
    public static ObjectsFactory DialogCharactersFactory => Instance.dialogCharactersFactory;
    public static ObjectsFactory RegionCardsFactory => Instance.regionCardsFactory;
    public static ObjectsFactory TutorialDataFactory => Instance.tutorialDataFactory;
    public static ObjectsFactory EquipmentFactory => Instance.equipmentFactory;
    public static ObjectsFactory InfoSpriteSheetFactory => Instance.infoSpriteSheetFactory;
    public static ObjectsFactory UIFactory => Instance.uIFactory;

    /// <summary>Lets go of what has been loaded, so that a later request loads it anew.</summary>
    public static void UnloadUnusedResources(bool clearLoaded)
    {
        if (!clearLoaded) return;
        foreach (var factory in Instance.Released) factory.Clear();
    }

    public static void RemoveAllLoadRequests()
    {
        foreach (var factory in Instance.Released) factory.ClearAllAssetAsynLoad();
    }

    /// <summary>Parts of dialogs stay.</summary>
    IEnumerable<IAssetsFactory> Released => Object.FindAll<IAssetsFactory>().Where(factory => factory != additionalDialogObjectFactory);
}
