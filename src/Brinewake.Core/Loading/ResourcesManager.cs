namespace Brinewake.Core.Loading;

/// <summary>Provides all asset factories. Its template gives each factory its folder.</summary>
public sealed class ResourcesManager : SingletonAutoCreateBehaviour<ResourcesManager>
{
    public required ObjectsFactory shipsFactory, effectsFactory, itemObjectsFactory, campaignRegionsFactory, backgroundsFactory,
        qualityObjectsFactory, dialogCharactersFactory, regionCardsFactory, tutorialDataFactory, equipmentFactory, infoSpriteSheetFactory, uIFactory;
    public required SpriteFactory itemsIconsFactory;
    /// <summary>Factories for types of higher projects, each of which adds a typed property of the same name.</summary>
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

    /// <summary>Releases all loaded assets; later requests load them again.</summary>
    public static void UnloadUnusedResources(bool clearLoaded)
    {
        if (!clearLoaded) return;
        foreach (var factory in Instance.Released) factory.Clear();
    }

    public static void RemoveAllLoadRequests()
    {
        foreach (var factory in Instance.Released) factory.ClearAllAssetAsynLoad();
    }

    /// <summary>All factories except the one for parts of dialogs.</summary>
    IEnumerable<IAssetsFactory> Released => Object.FindAll<IAssetsFactory>().Where(factory => factory != additionalDialogObjectFactory);
}
