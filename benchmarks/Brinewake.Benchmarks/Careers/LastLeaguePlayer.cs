/*
 * Sets up a world and a profile with fixed equipment, then fights until the wanted number of
 * results is reached. Play must run on a thread without another world, and each battle gets a
 * further thread through Fight.Between. Results, handicaps and opponents collect in this object
 * and are read once Play has ended.
 */
namespace Brinewake.Benchmarks.Careers;

/// <summary>A player in the last league who fights one battle after another, with the same deck and rating.</summary>
/// <param name="upgrades">The level of the ship and all items.</param>
/// <param name="items">The player has only items that are unlocked at this level.</param>
sealed class LastLeaguePlayer(string ship, Taste taste, int rating, int upgrades, int items)
{
    const int Level = 40, MostWinsCounted = 4;
    const string Captain = "captain_quill";

    readonly HashSet<string> opponents = [];
    readonly List<float> handicaps = [];

    public List<bool> Results { get; } = [];
    /// <summary>How many upgrade levels his opponents lacked on average, once they had become an even match.</summary>
    public double Handicap => handicaps.Skip(handicaps.Count / 2).DefaultIfEmpty().Average();
    public int Opponents => opponents.Count;
    /// <summary>
    /// Pairs each battle with the next and keeps the second where the first was lost: lost, won,
    /// lost, lost gives won, lost.
    /// </summary>
    public IEnumerable<bool> AfterDefeats => Results.Zip(Results.Skip(1)).Where(two => !two.First).Select(two => two.Second);

    public void Play(int battles)
    {
        // A rating of 4000 with 10 upgrades and items up to 99 gives 4001099. Style and ship are
        // left out, so players who differ only in these fight with the same seeds.
        var seed = rating * 1000 + upgrades * 100 + items;
        using var world = new World(seed) { Templates = { Content = GameContent.Shared } };
        var folder = Directory.CreateTempSubdirectory("league").FullName;
        Device.Current.SavedFolder = folder;
        GameStart.Prepare(world);
        GameDataLoader.Instance.CheckDataIsLoaded();
        var rules = new Rules(DateTimeOffset.UnixEpoch.AddYears(57).ToUnixTimeSeconds());
        Equip(rules.Me);
        // The pool keeps its data in the folder, so it is disposed before the folder is deleted.
        using (var pool = new Opponents(Path.Combine(folder, "server")))
            while (Results.Count < battles) Results.Add(Fight(rules, pool, seed + Results.Count));
        Directory.Delete(folder, recursive: true);
    }

    void Equip(ServerProfileData me)
    {
        var template = ShipTemplateList.Get(ship);
        (me.level, me.skirmishRating, me.skirmishPredefinedEnemiesCompleted) = (Level, rating, int.MaxValue / 2);
        me.craftDataTemplates = [.. Taste.Items.Where(item => item.levelRequired <= items)
            .Select(item => ServerSimulator.CreateCraftDataTemplate(item.id))];
        var own = me.GetShip(me.activeShip)!;
        (own.templateId, own.captain, me.captains) = (ship, Captain, [ServerSimulator.CreateCaptain(Captain, upgrades)]);
        me.shipUpgrades[ship] = [.. Enumerable.Range(1, template.MaxUpgradeLevel)];
        me.shipUpgradeData = [new(ship) { level = upgrades }];
        var deck = EquipmentTemplate.ParseEquipmentString(ship, "", taste.Deck(me, template, Captain).Split(','), out _);
        me.equipmentMap[own.id!] = deck;
        foreach (var item in Taste.Items)
            me.itemUpgrades[item.id] = UsualProgress.Upgraded(item.id, Math.Min(upgrades, ItemUpgradeTemplateList.GetMaxLevelForItem(item.id)), true);
        // Better upgrades bring rarer gear: 10 gives rarity 4, and 5 gives 1 because the division
        // rounds down.
        UsualProgress.EquipGear(me, own, (GearRarity)(upgrades / 2 - 1));
    }

    bool Fight(Rules rules, Opponents pool, int seed)
    {
        var enemy = rules.Ask<SkirmishPrepareBattleResponse>(new SkirmishPrepareBattleRequest(0, false, false)).enemy!;
        UserProfile.Instance = rules.Client;
        // Read before CountSkirmish registers the result, so the value belongs to the battle about
        // to be fought.
        handicaps.Add(UserProfile.Handicap);
        var rival = pool.Find(SkirmishLeagueTemplateList.Iterator[^1].id, out var toReach);
        // Both profiles cross to the battle's thread as text and are rebuilt there, inside its own
        // world.
        var (me, other) = (ServerDataConverter.Serialize(rules.Me), ServerDataConverter.Serialize(enemy));
        var fight = Careers.Fight.Between(() => (Read(me), rival == null ? Read(other) : Careers.Opponents.Profile(rival, toReach)), seed);
        // An opponent without an Id is recognised by his items and captain, so meeting the same
        // build again does not raise the count.
        opponents.Add(rival?.Id ?? string.Join(' ', enemy.equipmentMap[enemy.activeShip!].SelectMany(slot => slot.itemsTemplateId!)
            .Append(enemy.captains[0].templateId)));
        UserProfile.CountSkirmish(fight.IsWon);
        // No request reports the end of the battle here, so the counter is kept by hand. It stops
        // at 4 and returns to 0 after a defeat.
        rules.Me.skirmishWinCounter = fight.IsWon ? Math.Min(MostWinsCounted, rules.Me.skirmishWinCounter + 1) : 0;
        return fight.IsWon;
    }

    static ProfileData Read(string text) => ServerDataConverter.ConvertUserProfile(ServerDataConverter.Deserialize<ServerProfileData>(text))!;
}
