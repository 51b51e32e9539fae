/*
 * Builds enemy profiles in two ways: from a predefined build through CreateEnemy, or at random
 * through CreateRandomEnemy. Both start from a profile with an empty shipyard, add one equipped
 * ship and make her active. The random way equips the ship with the shared ShipGenerator, aiming
 * at a given power. The group methods at the end call it repeatedly, measure the enemies' power
 * and fill the caller's array.
 */
namespace Brinewake.Core.Server;

/// <summary>Creates opponents, both predefined and random ones.</summary>
public sealed partial class ServerSimulator
{
    const string SkirmishEnemyName = "skirmish_tutorial_enemy_name";
    /// <summary>
    /// LeaveAshore stops at this number of crew slots.
    /// </summary>
    const int FewestSailors = 2;

    /// <summary>Shared by all enemies, so they must be generated one after another.</summary>
    public static AbstractShipGenerator ShipGenerator => shared.Value.shipGenerator ??= CreateShipGenerator();

    static AbstractShipGenerator CreateShipGenerator()
    {
        // The tables must be loaded before the generator type is read from the parameters. The
        // choice is then kept, so a later change of the type doesn't replace a generator already
        // made.
        GameDataLoader.Instance.CheckDataIsLoaded();
        return GameParameters.shipGeneratorType switch
        {
            ShipGeneratorType.Power => new ShipPowerGenerator(),
            ShipGeneratorType.Simple => new ShipSimpleGenerator(),
            var type => throw new InvalidOperationException($"Неизвестный тип генератора {type}"),
        };
    }

    // ---- predefined

    public static ServerProfileData CreateEnemy(string equipmentTemplateId, string enemyName, string avatarId)
    {
        // Predefined enemies share the id -1 and level 1, so neither tells them apart. The empty
        // shipyard leaves room for just the ship of the build.
        var enemy = new ServerProfileData { id = "-1", name = enemyName, level = 1, avatarId = avatarId, isEnemy = true, shipyard = [] };
        AddShipToProfile(equipmentTemplateId, enemy);
        enemy.activeShip = enemy.ships[0].id;
        return enemy;
    }

    public static void AddShipToProfile(string equipmentTemplateId, ServerProfileData profile) => AddShipToProfile(
        EquipmentTemplateList.TryGetValue(equipmentTemplateId, out var build)
            ? build : throw new KeyNotFoundException("Unknown build " + equipmentTemplateId), profile);

    /// <summary>Copies the deck, so that changes to the ship do not affect the build.</summary>
    public static void AddShipToProfile(EquipmentTemplate equipmentTemplate, ServerProfileData profile)
    {
        var ship = CreateShipBase(equipmentTemplate.ShipTemplate);
        profile.AddShip(ship);
        profile.equipmentMap[ship.id!] = [.. equipmentTemplate.equipmentMap.Select(slot => slot.DeepCopy())];
        // Upgrades belong to the ship's template, not to the single ship, so those the profile
        // already has are kept and merged without duplicates: a, b and b, c give a, b, c.
        if (equipmentTemplate.upgrades.Count > 0)
            profile.shipUpgrades[ship.templateId!] = [.. profile.GetShipUpgrades(ship.templateId!).Union(equipmentTemplate.upgrades)];
        if (equipmentTemplate.captain is { } captain) ship.captain = captain.templateId;
        // Runs after the build's captain has replaced the default one, so the right captain joins
        // the profile. A build without a captain gets the default at level 1.
        profile.AddCaptain(ship.captain!, equipmentTemplate.captain?.level ?? 1);
        // Unlike ship upgrades, an item's upgrade from the build replaces the one in the profile.
        foreach (var (item, upgrade) in ServerDataConverter.ConvertAllUpgrades(equipmentTemplate.itemUpgrades)) profile.itemUpgrades[item] = upgrade;
        profile.shipyard = [.. profile.shipyard, ship.id];
    }

    public static ServerProfileData CreateCampaignEnemy(string equipmentTemplateId)
    {
        // If several stages use the build, the first one gives the enemy its name and icon.
        var stage = CampaignTemplateList.FirstFiltered(stage => stage.equipmentTemplateId == equipmentTemplateId)
            ?? throw new KeyNotFoundException("No campaign stage has the build " + equipmentTemplateId);
        return CreateEnemy(equipmentTemplateId, Localization.Instance.Get(stage.GetName()), stage.GetIconName());
    }

    /// <summary>The next predefined skirmish opponent.</summary>
    public static ServerProfileData CreatePredefinedSkirmishEnemy()
    {
        // Read once before the next template is fetched, so that name and avatar belong to the
        // same index whatever that call does to it.
        var index = UserProfile.Instance.skirmishNextPredefinedEnemyIndex;
        var enemy = CreateEnemy(UserProfile.GetNextPredefinedSkirmishEnemyTemplateId(), GetPredefinedEnemyName(index),
            ProfileAvatarSettings.GenerateRandomPredefinedAvatarId(index));
        LeaveAshore(enemy.equipmentMap[enemy.activeShip!], UserProfile.TooManyDefeats);
        return enemy;
    }

    /// <summary>
    /// Early on, a defeat brings nothing that makes the player stronger, so the opponent leaves sailors ashore instead, first those who serve no gun.
    /// </summary>
    public static void LeaveAshore(List<ShipSlotInfo> deck, int sailors)
    {
        // A crew slot is recognized by its first item. Sorting by filled places puts a sailor
        // alone (1) before one with a gun (2), and equal slots keep their deck order. The array
        // fixes this order before items are removed.
        var crew = deck.Where(slot => CrewTemplateList.TryGetValue(slot.itemsTemplateId![0], out _))
            .OrderBy(slot => slot.itemsTemplateId!.Count(item => !string.IsNullOrEmpty(item))).ToArray();
        // With 5 crew slots and 4 sailors to remove, only 3 leave. With 2 slots or fewer the limit
        // is zero or negative, and Take then returns nothing.
        foreach (var slot in crew.Take(Math.Min(sailors, crew.Length - FewestSailors))) slot.RemoveItem(0);
    }

    public static string GetPredefinedEnemyName(int index)
    {
        // An index without a text of its own falls back to the general name.
        var ownName = $"{SkirmishEnemyName}_{index}";
        return Localization.Instance.Get(Localization.Instance.HasKey(ownName) ? ownName : SkirmishEnemyName);
    }

    // ---- random

    /// <param name="enemyLeague">Becomes the enemy's level.</param>
    /// <param name="shipPower">For the ship and everything on her.</param>
    public static ServerProfileData CreateRandomEnemy(int enemyLeague, int shipPower)
    {
        var enemy = CreateEnemyWithoutShip(enemyLeague);
        GenerateShipForProfile(enemy, shipPower);
        // The shipyard started empty, so its first entry is the ship just generated.
        enemy.activeShip = enemy.shipyard[0];
        return enemy;
    }

    /// <summary>
    /// The captain is required: GenerateShipForProfile gives the first one in the list to the ship.
    /// </summary>
    public static ServerProfileData CreateEnemyWithoutShip(int level) => new(RivalNames.Draw())
    {
        level = level,
        avatarId = ProfileAvatarSettings.GenerateRandomSkirmishAvatarId(),
        isEnemy = true,
        shipyard = [],
        captains = [CreateCaptain(GameParameters.defaultCaptain, 1)],
    };

    public static void GenerateShipForProfile(ServerProfileData enemy, int shipPower)
    {
        var ship = CreateRandomEnemyShip(enemy, true, shipPower);
        ship.captain = enemy.captains[0].templateId;
        enemy.AddShip(ship);
        enemy.shipyard = [.. enemy.shipyard, ship.id];
    }

    public static ServerShipData CreateRandomEnemyShip(ServerProfileData owner, bool generateEquip, int power)
    {
        // The owner's level decides the hull, while the power only guides the equipment. The ship
        // isn't added to the profile here; GenerateShipForProfile does that.
        var ship = new ItemsGenerator(owner.level).CreateStrongestAvailableShip(owner, true);
        if (generateEquip) owner.equipmentMap[ship.id!] = ShipGenerator.Generate(new(ShipTemplateList.Get(ship.templateId!), owner.level, power));
        return ship;
    }

    // ---- groups of enemies, for balancing

    static float LogPower(string message, ProfileData enemy)
    {
        World.Current.Log.Info(message + GameCode.The<IShipMeasure>().Print(enemy, false));
        return GameCode.The<IShipMeasure>().Power(enemy);
    }

    /// <summary>
    /// Fills the whole array it is given. Each returned power belongs to the enemy at the same
    /// index.
    /// </summary>
    public static float[] CreateRandomEnemies(int enemyLevel, ServerProfileData[] enemiesOutput, int averageLevel, int skirmishRaiting, int shipPower)
    {
        var powers = new float[enemiesOutput.Length];
        for (var i = 0; i < powers.Length; i++)
        {
            var enemy = CreateRandomEnemy(enemyLevel, shipPower);
            enemy.skirmishRating = skirmishRaiting;
            enemiesOutput[i] = enemy;
            powers[i] = LogPower("Generated Enemy Power: ", ServerDataConverter.ConvertUserProfile(enemy));
        }
        return powers;
    }

    /// <summary>Generates a few more than needed and leaves out some of the weakest, depending on the percentage.</summary>
    public static float[] CreateRandomAverageEnemies(int enemyLevel, ServerProfileData[] enemiesOutput, int powerPercent)
    {
        // Ten spare enemies allow the selection below to start higher up in the sorted list.
        var pool = CreateNamedEnemies(enemyLevel, enemiesOutput.Length + 10);
        LogPower("Minimum power: ", pool[0].Shown);
        LogPower("Maximum power: ", pool[^1].Shown);
        var powers = new float[enemiesOutput.Length];
        // The percentage moves the start by whole places, rounded down: 0 gives 0, 50 gives 2 and
        // 100 gives 5. For 4 enemies the pool has 14, and 100 percent takes indexes 5 to 8. From
        // 220 percent on, the start would be 11 and the last index would lie outside the pool.
        for (var i = 0; i < powers.Length; i++)
        {
            (enemiesOutput[i], var shown) = pool[powerPercent * 5 / 100 + i];
            powers[i] = LogPower("Generated Enemy Power: ", shown);
        }
        return powers;
    }

    /// <summary>Sorted from weakest to strongest. No two share a part of their name.</summary>
    static List<(ServerProfileData Enemy, ProfileData Shown)> CreateNamedEnemies(int level, int count)
    {
        var (firstNames, secondNames, pool) = (new List<int>(), new List<int>(), new List<(ServerProfileData Enemy, ProfileData Shown)>());
        while (pool.Count < count)
        {
            var enemy = CreateRandomEnemy(level, -1);
            var (first, second) = GenerateEnemyName(firstNames, secondNames);
            firstNames.Add(first);
            secondNames.Add(second);
            // Replaces the name drawn on creation. Both indexes were noted as taken above, so
            // later enemies can't get them, and the count can't exceed the shorter list of names.
            enemy.name = GetEnemyName(first, second);
            pool.Add((enemy, ServerDataConverter.ConvertUserProfile(enemy)));
        }
        return [.. pool.OrderBy(entry => GameCode.The<IShipMeasure>().Power(entry.Shown))];
    }

    /// <summary>
    /// Only reads the taken indexes; the caller must add the new ones.
    /// </summary>
    public static (int First, int Second) GenerateEnemyName(ICollection<int> takenFirstNames, ICollection<int> takenSecondNames) =>
        (DrawName(Localization.Instance.EnemyNames1Count, takenFirstNames), DrawName(Localization.Instance.EnemyNames2Count, takenSecondNames));

    static int DrawName(int count, ICollection<int> taken)
    {
        // Drawing from what is left, instead of repeating until a free one turns up, always ends:
        // of 5 names with 1 and 3 taken, it picks 0, 2 or 4. If none is left, it throws.
        var free = Enumerable.Range(0, count).Except(taken).ToArray();
        return free.Length > 0 ? Utils.Random(free) : throw new InvalidOperationException("Every enemy name is taken");
    }

    /// <summary>Stored as two indexes, so that players read the name in their language.</summary>
    public static string GetEnemyName(int firstNameIndex, int secondNameIndex) => $"{firstNameIndex},{secondNameIndex}";
}
