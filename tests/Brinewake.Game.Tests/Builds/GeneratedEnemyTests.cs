/*
 * Checks opponents built from the game's own tables: randomly generated ones, predefined ones,
 * fleets and league rivals. Most tests call ServerSimulator or a request class and inspect the
 * returned profile. Where the layout of the deck matters, the profile is wrapped in Deck, which
 * turns the equipment map into items and covered cells and derives crew, power, weight and blocked
 * guns from them. The tables must be loaded first, since ids are resolved through them. Tests that
 * depend on the player's progress set UserProfile.Instance or fill a SimulatorProfileContainer
 * before they generate anything.
 */
namespace Brinewake.Game.Tests.Builds;

/// <summary>Opponents generated with the game's real tables.</summary>
public class GeneratedEnemyTests : GameTest
{
    [SetUp]
    public void LoadTables()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Utils.UpdateTimeDiff(0);
    }

    /// <summary>
    /// Reads the hull from ships[0] but the equipment through activeShip, so both must mean the
    /// same ship. Ship and Items are resolved once on construction, the other properties are
    /// computed again on each access.
    /// </summary>
    sealed class Deck(ServerProfileData enemy)
    {
        public readonly ShipTemplate Ship = ShipTemplateList.Get(enemy.ships[0].templateId!);
        /// <summary>
        /// One entry per filled position of a slot, so a slot that holds both a sailor and a gun
        /// gives two entries with the same coordinates. Empty ids mark free positions and are
        /// skipped before the template lookup.
        /// </summary>
        public readonly (Vector2Int At, AbstractEquipmentTemplate Item)[] Items =
        [
            .. from slot in enemy.equipmentMap[enemy.activeShip!]
               from id in slot.itemsTemplateId!
               where !string.IsNullOrEmpty(id)
               select (slot.Coords, (AbstractEquipmentTemplate)Utils.GetTemplateById(id)),
        ];

        /// <summary>
        /// Shape offsets are relative to the item's slot: an item at (2, 1) with the offsets (0, 0)
        /// and (1, 0) covers (2, 1) and (3, 1).
        /// </summary>
        static Vector2Int[] CellsOf((Vector2Int At, AbstractEquipmentTemplate Item) placed) =>
            Array.ConvertAll(ShapeHelper.ToEquipSlotOffsets(placed.Item.shape), offset => placed.At + offset);
        IEnumerable<(Vector2Int Cell, AbstractEquipmentTemplate Item)> Cells => Items.SelectMany(CellsOf, (placed, cell) => (cell, placed.Item));
        /// <summary>
        /// Counts covered cells, not guns. A gun of two cells counts twice, so comparing this with
        /// Crew asks for one sailor per cell.
        /// </summary>
        public int GunCells => Cells.Count(cell => cell.Item is WeaponTemplate);
        public int Crew => Items.Count(placed => placed.Item is CrewTemplate);
        public int Power => Ship.power + Items.Sum(placed => placed.Item.power);

        /// <summary>
        /// Three rules must hold. Each cell exists on the hull without an upgrade (a missing slot
        /// is null and fails the pattern). No two items of the same layer share a cell, though
        /// items of different layers may. The total weight stays within the hull's maximum, which
        /// itself is allowed.
        /// </summary>
        public bool FitsTogether => Cells.All(cell => Ship.GetSlot(cell.Cell.x, cell.Cell.y) is { requiredUpgrade: 0 })
            && Cells.DistinctBy(cell => (cell.Cell, cell.Item.TargetLayer)).Count() == Cells.Count()
            && Items.Sum(placed => placed.Item.weight) <= Ship.maxWeight;

        /// <summary>A straight shot would hit the gun in front of it.</summary>
        public bool HasBlockedGun =>
            Guns.Any(gun => gun.IsStraight
                && Guns.Any(other => other.Index != gun.Index && other.Cells.Any(cell => gun.Cells.Any(own => own.y == cell.y && own.x > cell.x))));

        /// <summary>
        /// The index tells guns of the same template apart, so that HasBlockedGun doesn't compare a
        /// gun with itself. Shots go towards smaller x: a straight gun at (2, 1) is blocked by
        /// another gun at (0, 1), but not the other way round. Other attack patterns can block but
        /// are not blocked.
        /// </summary>
        IEnumerable<(int Index, bool IsStraight, Vector2Int[] Cells)> Guns =>
            Items.Index().Where(placed => placed.Item.Item is WeaponTemplate).Select(placed =>
                (placed.Index, ((WeaponTemplate)placed.Item.Item).attackPattern is AttackPattern.StraightBullet or AttackPattern.StraightCannonball,
                    CellsOf(placed.Item)));
    }

    [Test]
    public void A_thousand_enemies_of_all_levels_are_armed_and_manned()
    {
        var ratios = new List<float>();
        for (var i = 0; i < 1000; i++)
        {
            // Integer division spreads the ratings from 0 to 3696. For i = 100 the rating is 370
            // and the power limit 3700, unless the minimum is higher.
            var rating = i * 37 / 10;
            var limit = Math.Max(GameParameters.minGeneratorPower, rating * 10);
            var deck = new Deck(ServerSimulator.CreateRandomEnemy(LevelOf(rating), limit));
            // Comparing one tuple shows the four results together when an enemy fails, and the
            // message names the hull and rating to look for.
            Assert.That((deck.GunCells > 0, deck.Crew >= deck.GunCells, deck.FitsTogether, deck.HasBlockedGun), Is.EqualTo((true, true, true, false)),
                $"{deck.Ship.id} at rating {rating}");
            ratios.Add(deck.Power / (float)limit);
        }
        // The indices below stand for the minimum, quartiles, median and maximum only once the
        // list is in order.
        ratios.Sort();
        TestContext.Out.WriteLine($"Power against its limit: {ratios[0]:0.00} to {ratios[^1]:0.00}, half of them {ratios[250]:0.00} to {ratios[750]:0.00}");
        // The tolerance applies to each value by itself: the weakest may lie between 0.6 and 1.2
        // of its limit, the middle one between 0.7 and 1.3, the strongest between 0.8 and 1.4.
        Assert.That((ratios[0], ratios[500], ratios[^1]), Is.EqualTo((0.9f, 1.0f, 1.1f)).Within(0.3f));
    }

    /// <summary>
    /// The cast drops the fraction, so the level rises only after a full step of rating.
    /// </summary>
    static int LevelOf(int rating) =>
        (int)(GameParameters.generatorSkirmishEnemiesLevelOffset + rating / GameParameters.generatorSkirmishEnemiesRatingPerLevel);

    /// <summary>
    /// The hull counts towards the power limit, so a limit of 100 is spent before the first item is
    /// chosen.
    /// </summary>
    [Test]
    public void Below_the_ships_own_power_nothing_is_left_for_its_deck() =>
        Assert.That(new Deck(ServerSimulator.CreateRandomEnemy(10, 100)).Items, Is.Empty);

    [Test]
    public void The_other_generator_shares_out_the_deck()
    {
        var generator = new ShipSimpleGenerator();
        for (var level = 1; level <= 40; level++)
        {
            // The last hull available at each level is tried, so the decks change as the level
            // rises.
            var ship = ShipTemplateList.AllFiltered(ship => ship.IsAvailableForUser(level)).Last();
            var record = new ServerShipData { id = "1", templateId = ship.id };
            // Deck needs only a ship record, the active id and the map, so a bare profile is
            // enough. The id "1" has to be the same in all three places.
            var deck = new Deck(new() { ships = [record], activeShip = "1", equipmentMap = { ["1"] = generator.Generate(new(ship, level, 0)) } });
            Assert.That((deck.GunCells > 0, deck.Crew > 0, deck.FitsTogether, deck.HasBlockedGun), Is.EqualTo((true, true, true, false)), ship.id);
        }
    }

    [Test]
    public void A_written_enemy_is_like_his_build_and_leaves_it_alone()
    {
        UserProfile.Instance = new ProfileData { skirmishNextPredefinedEnemyIndex = 3 };
        var build = EquipmentTemplateList.Get("SkirmishEnemy3");
        // The snapshot must be taken before the enemy is changed below. If the enemy shared slots
        // or upgrade lists with the table's build, removing items and adding 99 would show up in
        // it.
        var before = build.SerializeEquipment();
        var enemy = ServerSimulator.CreatePredefinedSkirmishEnemy();
        Assert.That((enemy.name, enemy.avatarId, enemy.captains.Length, enemy.ships[0].captain),
            Is.EqualTo((Localization.Instance.Get("skirmish_tutorial_enemy_name_3"), "predefined_0", 1, build.captain!.templateId)));
        enemy.equipmentMap[enemy.activeShip!].ForEach(slot => slot.RemoveItem(0));
        enemy.shipUpgrades.Values.ToList().ForEach(upgrades => upgrades.Add(99));
        Assert.That((build.SerializeEquipment(), build.upgrades.Contains(99)), Is.EqualTo((before, false)));
    }

    /// <summary>
    /// The winner in question is the enemy: the more skirmishes the player has lost, the fewer
    /// sailors he faces, from 10 after one defeat to 2 after fifty.
    /// </summary>
    [TestCase(1, 10)]
    [TestCase(3, 8)]
    [TestCase(50, 2)]
    public void Who_keeps_winning_sails_with_fewer_hands(int defeats, int sailors)
    {
        UserProfile.Instance = new ProfileData { skirmishNextPredefinedEnemyIndex = 11 };
        UserProfile.localData.lostSkirmishes = defeats;
        var enemy = ServerSimulator.CreatePredefinedSkirmishEnemy();
        // The first position of a slot holds the sailor, so looking that id up among the crew
        // templates counts sailors and passes over slots without one.
        Assert.That(enemy.equipmentMap[enemy.activeShip!].Count(slot => CrewTemplateList.TryGetValue(slot.itemsTemplateId![0], out _)),
            Is.EqualTo(sailors));
    }

    /// <summary>The player's rating exceeds that of all opponents in the pool, the strongest of whom have a power of 1700 and more.</summary>
    [Test]
    public void Who_has_outgrown_all_rivals_meets_nobody_weaker()
    {
        var container = new SimulatorProfileContainer { profile = { level = 40, skirmishRating = 6500, skirmishPredefinedEnemiesCompleted = 99 } };
        ServerSimulator.AddShipToProfile(LastLeagueDeckList.First().On(ShipTemplateList.Get("ship_lineship_aurora"), [], "captain_default"),
            container.profile);
        // AddShipToProfile has just put the ship at the end of the list, so this line has to
        // follow it.
        container.profile.activeShip = container.profile.ships[^1].id;
        foreach (var upgrade in container.profile.itemUpgrades.Values) upgrade.level = 10;
        // The query is lazy: the twelve opponents are drawn when Average runs, and going through
        // it again would draw twelve others. An average is used because single opponents vary.
        var powers = Enumerable.Range(0, 12).Select(_ =>
        {
            new SkirmishPrepareBattleRequest(0, false, false).Execute(container);
            return ServerDataConverter.ConvertUserProfile(container.skirmishEnemy)!.CalcBuildPowerForMM(MMGamemode.Skirmish);
        });
        Assert.That(powers.Average(), Is.GreaterThan(1600));
        var fleet =
            ((ArmadaSaveEnemyResponse)new ArmadaGenerateEnemyRequest(0, false, -1, 0, false).Execute(container)).enemyBuild!.ToClienData().profile!;
        Assert.That(fleet.ships.Average(ship => fleet.CalcBuildPowerForMM(ship.id, MMGamemode.Skirmish)), Is.GreaterThan(1600),
            "in a fleet of the armada");
    }

    /// <summary>Players of level 20 usually have a rating around 1450. A single good ship or the last league can take them far above it.</summary>
    [Test]
    public void A_fleet_matches_the_players_level()
    {
        // The rating of 5500 is far above what level 20 suggests. The fleet must still be rated
        // between 1250 and 1650, so it has to follow the level.
        var container = new SimulatorProfileContainer { profile = { level = 20, skirmishRating = 5500 } };
        var fleet = ((ArmadaSaveEnemyResponse)new ArmadaGenerateEnemyRequest(0, false, -1, 0, false).Execute(container)).enemyBuild!.ToClienData();
        Assert.That(fleet.profile!.armada.rating, Is.EqualTo(1450).Within(200));
    }

    [Test]
    public void Hull_upgrades_of_two_builds_come_together()
    {
        var build = EquipmentTemplateList.Get("SkirmishEnemy0");
        var profile = new ServerProfileData { isEnemy = true, shipUpgrades = { [build.shipTemplateId] = [2, 3] } };
        ServerSimulator.AddShipToProfile(new EquipmentTemplate { id = "two", shipTemplateId = build.shipTemplateId, upgrades = [1, 2] }, profile);
        // Upgrades already there keep their order, the shared 2 is not repeated and the new 1 goes
        // to the end.
        Assert.That(profile.shipUpgrades[build.shipTemplateId], Is.EqualTo(new[] { 2, 3, 1 }));
    }

    [Test]
    public void A_pool_of_enemies_goes_from_weak_to_strong()
    {
        var enemies = new ServerProfileData[4];
        // The method fills the array it is given and returns the matching powers, which must not
        // fall from one enemy to the next.
        var powers = ServerSimulator.CreateRandomAverageEnemies(5, enemies, 50);
        Assert.That(powers, Is.Ordered);
        // A name that still contains "enemy_" would be a text key without a translation.
        Assert.That(enemies.Select(enemy => ServerDataConverter.ConvertUserProfile(enemy).GetLocalizedName()),
            Is.Unique.And.All.Not.Contains("enemy_"));
    }

    [Test]
    public void A_generated_enemy_fights_to_the_end()
    {
        using var battle = new BattleRunner(() =>
        {
            GameDataLoader.Instance.CheckDataIsLoaded();
            BuildProfiles.Meet(BuildProfiles.Create("SkirmishEnemy5", "player"),
                ServerDataConverter.ConvertUserProfile(ServerSimulator.CreateRandomEnemy(10, 7000)));
        }, seed: 3);
        // Either side may win. Only a battle that ends without a winner fails.
        Assert.That(battle.Run().winner, Is.Not.EqualTo("none"));
    }

    [TestCase(0, "cove")]
    [TestCase(201, "lagoon")]
    [TestCase(3600, "nine_winds")]
    [TestCase(200000, "worlds_end")]
    public void A_league_is_full_of_rivals_within_reach(int rating, string league)
    {
        var container = new SimulatorProfileContainer { profile = { skirmishRating = rating, skirmishPredefinedEnemiesCompleted = 99 } };
        container.CreateLeagueData();
        var (found, template) = (container.leagueData!, SkirmishLeagueTemplateList.Get(league));
        // Counting distinct names also catches duplicates, since two rivals of the same name would
        // leave the count one short.
        Assert.That((found.templateId, found.users.DistinctBy(user => user.name).Count()),
            Is.EqualTo((league, ServerSkirmishLeagueData.ENEMIES_IN_LEAGUE)));
        // The upper bound grows with the league: one that starts at 0 allows ratings up to 500,
        // one that starts at 1000 up to 2500.
        Assert.That(found.users.Select(user => user.rating), Is.All.InRange(template.fromRating, 2 * template.fromRating + 500));
        Assert.That(found.users.Max(user => user.rating), Is.EqualTo(template.toRating - 1), "somebody is ahead of each player in the league");
        container.CreateLeagueData();
        Assert.That(container.leagueData!.users.Select(user => user.rating), Is.EqualTo(found.users.Select(user => user.rating)),
            "whoever starts the game again on the same day finds the same neighbours");
    }
}
