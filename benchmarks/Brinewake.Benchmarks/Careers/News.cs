namespace Brinewake.Benchmarks.Careers;

/// <summary>
/// Collects everything that is new to a player: features and items unlocked by his level, leagues, regions, raids, events, and the first ship, captain,
/// piece of gear or ability of its kind.
/// </summary>
sealed class News
{
    readonly Rules rules;
    readonly HashSet<string> known = [], used = [];

    public News(Rules rules)
    {
        this.rules = rules;
        Read();
        ReadUsable();
    }

    /// <summary>Returns what is new since the last call.</summary>
    public string[] Read() => [.. ForSale().Concat(Opened()).Concat(Learned()).Where(known.Add)];

    /// <summary>
    /// Returns what the player can use since the last call. This excludes things that he would have to buy first, and mere improvements.
    /// </summary>
    public string[] ReadUsable() => [.. Opened().Concat(Acquired()).Where(used.Add)];

    IEnumerable<string> Acquired() =>
    [
        .. rules.Me.craftDataTemplates.Select(item => Short(item.itemId!)),
        .. rules.Me.boosters.Select(booster => Short(booster.templateId!)),
        .. rules.Me.shipUpgrades.SelectMany(ship => ship.Value.Select(upgrade => $"{Short(ship.Key)}_slots_{upgrade}")),
    ];

    IEnumerable<string> ForSale() =>
        Taste.Items.Concat<AbstractTemplate>(ShipTemplateList.Iterator).Concat(CaptainTemplateList.Iterator)
            .Where(item => item.IsAvailableForUser(rules.Me.level)).OrderBy(item => item.levelRequired).Select(item => Short(item.id));

    IEnumerable<string> Opened()
    {
        var (me, open) = (rules.Me, rules.Open);
        foreach (var function in open) yield return Utils.WriteEnum(function);
        if (rules.League.Length > 0) yield return rules.League;
        if (open.Contains(Functions.Campaign) && me.campaignData is { } at
            && CampaignTemplateList.GetTemplateByParameters(at.map, at.region, 0) != null)
            yield return $"map_{at.map}_{at.region}";
        if (open.Contains(Functions.ShortEvent))
            foreach (var record in ShortEventsScheduleTemplateList.GetCurrentEvents()) yield return "event_" + record.eventId;
        if (me.raidData is { } raid) yield return $"raid_{raid.raidLevel}";
        foreach (var ship in me.ships) yield return "own_" + Short(ship.templateId!);
        foreach (var captain in me.captains) yield return "own_" + Short(captain.templateId!);
    }

    IEnumerable<string> Learned()
    {
        foreach (var piece in rules.Me.shipGear) yield return Short(piece.templateId!);
        foreach (var captain in rules.Me.captains)
            for (var level = 2; level <= captain.upgradeLevel; level++)
                if (CaptainUpgradeTemplateList.Get(captain.templateId!, level)!.IsUnlockAbility)
                    yield return $"{Short(captain.templateId!)}_learns_{level}";
        foreach (var (item, upgrade) in rules.Me.itemUpgrades)
            foreach (var (level, choice) in upgrade.abilities)
                yield return "ability_" + Short(choice == 0
                    ? ItemUpgradeTemplateList.Get(item, level).firstAbilityTemplateId
                    : ItemUpgradeTemplateList.Get(item, level).secondAbilityTemplateId);
    }

    static string Short(string id) => id[(id.IndexOf('_') + 1)..];
}
