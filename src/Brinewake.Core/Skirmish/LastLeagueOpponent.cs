namespace Brinewake.Core.Skirmish;

/// <summary>
/// An opponent for players in the last leagues. Their ships and upgrades differ too much for a common pool of captains. So each of them meets captains
/// with a good crew and usually his own kind of ship, who have just enough upgrades for an even match.
/// </summary>
public static class LastLeagueOpponent
{
    /// <summary>
    /// In upgrade levels. Since further defeats in a row count more, players win nearly two of three battles in the long run, whatever their ship,
    /// crew and fighting style.
    /// </summary>
    const float LessByVictory = 0.4f, MoreByDefeat = 0.5f, LowestHandicap = -8, HighestHandicap = 16;
    const int HighestLevel = 10;
    /// <summary>How many upgrade levels the next larger ship is worth, on average.</summary>
    const int LevelsPerShip = 3;
    /// <summary>Items that are unlocked this many player levels later are about as good as one more upgrade.</summary>
    const float UnlocksPerLevel = 3;
    /// <summary>There is no smaller ship than the smallest. Instead, one of her sailors stays ashore for this many levels.</summary>
    const int LevelsPerSailor = 2;

    public static bool IsMetAt(int rating) => LastLeagueDeckList.Count > 0 &&
        SkirmishLeagueTemplateList.FirstFiltered(league => league.hasEvenMatches) is { } first && rating >= first.fromRating;

    /// <summary>The handicap is how many upgrade levels the next opponent lacks, compared with the items on the player's deck.</summary>
    /// <param name="defeats">The player's defeats in a row, or 0 after a victory. Each one counts more than the last.</param>
    public static float HandicapAfter(float handicap, int defeats) =>
        Math.Clamp(handicap + (defeats == 0 ? -LessByVictory : MoreByDefeat * defeats), LowestHandicap, HighestHandicap);

    /// <param name="own">The player's ship.</param>
    public static ServerProfileData For(ServerProfileData player, ServerShipData own, int enemyLevel)
    {
        var enemy = ServerSimulator.CreateEnemyWithoutShip(enemyLevel);
        var deck = LastLeagueDeckList.Random();
        var (ship, level) = ShipFor(ShipTemplateList.Get(own.templateId!), LevelOf(player, own, deck) - UserProfile.Handicap);
        int[] hulls = [.. Enumerable.Range(1, Math.Min(player.GetShipUpgrades(own.templateId!).Count, ship.MaxUpgradeLevel))];
        var captain = CaptainTemplateList.RandomFiltered(captain =>
            captain is { IsTemporary: false, isUnavailableForUser: false } && captain.Suits(DeckLayout.ItemsOf(deck.parts), captain.MaximumUpgradeLevel))!;
        ServerSimulator.AddShipToProfile(deck.On(ship, hulls, captain.id), enemy);
        enemy.activeShip = enemy.shipyard[0];
        if (level < 1) ServerSimulator.LeaveAshore(enemy.equipmentMap[enemy.activeShip!], (int)(1 - level) / LevelsPerSailor);
        Upgrade(enemy, captain, level);
        return enemy;
    }

    /// <summary>The player's kind of ship, or another one if no upgrade level would make an even match.</summary>
    static (ShipTemplate Ship, float Level) ShipFor(ShipTemplate own, float level)
    {
        var ships = ShipTemplateList.AllFiltered(ship => !ship.isUnavailableForUser).OrderBy(ship => ship.levelRequired).ToList();
        var place = Math.Max(0, ships.IndexOf(own));
        for (; level > HighestLevel && place < ships.Count - 1; level -= LevelsPerShip) place++;
        for (; level < 1 && place > 0; level += LevelsPerShip) place--;
        return (ships[place], level);
    }

    /// <summary>The upgrade level with which this deck is as good as the player's.</summary>
    static float LevelOf(ServerProfileData player, ServerShipData ship, LastLeagueDeck deck)
    {
        var own = (player.equipmentMap.GetValueOrDefault(ship.id!) ?? []).SelectMany(slot => slot.itemsTemplateId!)
            .Where(item => !string.IsNullOrEmpty(item) && item != EquipmentTemplate.CAPTAIN_SLOT).OfType<string>().ToArray();
        if (own.Length == 0) return 1;
        return (float)own.Average(item => player.itemUpgrades.GetValueOrDefault(item)?.level ?? 1)
            - (Unlocked(DeckLayout.ItemsOf(deck.parts)) - Unlocked(own)) / UnlocksPerLevel;

        static float Unlocked(IEnumerable<string> items) => (float)items.Average(item => Utils.GetTemplateById(item).levelRequired);
    }

    static void Upgrade(ServerProfileData enemy, CaptainTemplate captain, float level)
    {
        var ship = enemy.ships[0];
        foreach (var item in enemy.itemUpgrades.Keys.ToArray())
            enemy.itemUpgrades[item] = UsualProgress.Upgraded(item, Math.Min(Rounded(), ItemUpgradeTemplateList.GetMaxLevelForItem(item)), true);
        enemy.shipUpgradeData = [new(ship.templateId!) { level = Rounded() }];
        enemy.captains = [ServerSimulator.CreateCaptain(captain.id, Math.Min(Rounded(), captain.MaximumUpgradeLevel))];
        UsualProgress.EquipGear(enemy, ship, (GearRarity)(Rounded() / 2 - 1));

        // Up or down at random, so that half levels matter.
        int Rounded() => Math.Clamp((int)MathF.Floor(level + Utils.RandomFloat()), 1, HighestLevel);
    }
}
