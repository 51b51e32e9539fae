/*
 * Builds the starting profile of a new player and provides small factories for ships, items,
 * captains and abilities. CreateNewUser fills the profile step by step, with GiveStartShip drawing
 * the first ship from a reward template. The factories only create records; putting them into a
 * profile is up to the caller. Items pass through CreateItem, which gives them a random id and the
 * list of values to roll.
 */
namespace Brinewake.Core.Server;

/// <summary>Creates new players, and the records used throughout the rules service.</summary>
public sealed partial class ServerSimulator
{
    public const string StartEquipmentTag = "start_equipment";

    public static SimulatorProfileContainer CreateNewUser()
    {
        var container = new SimulatorProfileContainer
        {
            version = SimulatorProfileContainer.CurrentVersion,
            profile = new ServerProfileData("Player" + Utils.Random(100, 1000)),
        };
        var profile = container.profile;
        // His first ship brings her own place.
        profile.shipyard = [];
        // Needs the emptied shipyard above.
        GiveStartShip(profile);
        profile.AddCaptain(GameParameters.defaultCaptain, 1);
        var (map, region) = CampaignTemplateList.GetFirstEnemyIndex();
        profile.campaignData = new ServerCampaignData { map = map, region = region };
        // The largest possible number puts both indexes past any real tutorial step.
        if (GameParameters.ForceDisableTutorialAndHints)
            (profile.isTutorialEnded, profile.tutorialSequenceIndex, profile.tutorialSequenceStepIndex) = (true, int.MaxValue, int.MaxValue);
        // The coming midnight: at 14:30 today this gives 00:00 tomorrow, because Date drops the
        // time before the day is added.
        container.adsRefreshTime = Utils.GetTime(Utils.GetCurrentDate().Date.AddDays(1));
        profile.armadaAvailableFights = GameParameters.ArmadaTotalFights;
        // A new player has no need for news about changes.
        profile.lastNewsVersion = GameParameters.NewsVersionAndroid;
        container.Modified();
        return container;
    }

    /// <summary>
    /// Expects a profile without ships. The first ship in the list becomes active, which would be
    /// an older one if the player already had some. A start reward without a ship throws, since the
    /// profile would have nothing to sail.
    /// </summary>
    internal static void GiveStartShip(ServerProfileData profile)
    {
        profile.AddReward(RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(StartEquipmentTag), profile));
        if (profile.ships.Length == 0) throw new InvalidOperationException("Player doesn't have start ship");
        profile.activeShip = profile.ships[0].id;
    }

    /// <summary>
    /// Slots are copied, so that changing a ship's equipment leaves the template intact. A template
    /// without initial equipment gives an empty list.
    /// </summary>
    public static List<ShipSlotInfo> GetShipInitialEquipment(ShipTemplate shipTemplate) =>
        [.. shipTemplate.InitialEquipment?.equipmentMap.Select(slot => slot.DeepCopy()) ?? []];

    public static ServerShipData CreateShip(ShipTemplate shipTemplate) => CreateShipBase(shipTemplate);
    /// <summary>
    /// The ship comes without equipment and with the default captain, which callers may replace.
    /// Her id is a random number as text, and equipment is later stored under it.
    /// </summary>
    public static ServerShipData CreateShipBase(ShipTemplate shipTemplate) =>
        new() { id = Utils.Random().ToString(), templateId = shipTemplate.id, captain = GameParameters.defaultCaptain };

    public static ServerEquipmentData CreateWeapon(WeaponTemplate weaponTemplate, int itemLevel, int profileLevel)
    {
        // The base method sets no abilities, so the weapon gets an empty list here.
        var weapon = CreateWeaponBase(weaponTemplate.id, itemLevel);
        weapon.abilities = [];
        return weapon;
    }

    /// <summary>
    /// The names are the values rolled for a weapon; crews and shields roll only their health.
    /// </summary>
    public static ServerEquipmentData CreateWeaponBase(string templateId, int itemLevel) => CreateItem(CreateItemType.Weapon, templateId, itemLevel,
        "health", "absorb", "damage", "maxdamage", "cooldown", "weight_common", "weight_rare", "weight_legendary", "range_penalty");
    public static ServerEquipmentData CreateCrew(CrewTemplate crewTemplate, int itemLevel) => CreateCrewBase(crewTemplate.id, itemLevel);
    public static ServerEquipmentData CreateCrewBase(string templateId, int itemLevel) =>
        CreateItem(CreateItemType.Crew, templateId, itemLevel, "health");
    public static ServerEquipmentData CreateShield(ShieldTemplate shieldTemplate, int itemLevel) => CreateShieldBase(shieldTemplate.id, itemLevel);
    public static ServerEquipmentData CreateShieldBase(string templateId, int itemLevel) =>
        CreateItem(CreateItemType.Shield, templateId, itemLevel, "health");

    /// <summary>
    /// The type is stored in the server's text form, and the id is a positive random number as
    /// text.
    /// </summary>
    static ServerEquipmentData CreateItem(CreateItemType type, string templateId, int itemLevel, params string[] rolls) => new()
    {
        templateId = templateId,
        level = itemLevel,
        type = ServerDataConverter.WriteServerEnum(type),
        id = Utils.Random(1, int.MaxValue).ToString(),
        random = new ServerRandomData(rolls),
    };

    public static ServerCaptainData CreateCaptain(string templateId, int level) => new() { templateId = templateId, upgradeLevel = level };
    public static ServerTemplateUnlockData CreateUnlockTemplateData(string itemTemplateId) => new() { itemId = itemTemplateId };
    public static ServerCraftDataTemplate CreateCraftDataTemplate(string? itemTemplateId) => new() { itemId = itemTemplateId };
    public static ServerAbilityData CreateAbility(string templateId) =>
        new() { templateId = templateId, random = new ServerRandomData(["value1", "value2", "value1_levelup", "value2_levelup"]) };
}
