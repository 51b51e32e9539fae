namespace Brinewake.Benchmarks.Choices;

/// <summary>An ability that players choose for an item, or get with a captain or a ship.</summary>
/// <param name="Owner">The item, captain or ship.</param>
/// <param name="Level">The level of the owner that offers it.</param>
/// <param name="Place">Whether it is the first or the second ability of that level.</param>
sealed record Choice(string Owner, int Level, string Ability, int Place = 0, bool IsOfItem = true)
{
    /// <summary>
    /// What the opponent must have on deck to try an ability, since few decks do what it answers. An item stands for all of its abilities.
    /// </summary>
    static readonly Dictionary<string, string[]> answered = new()
    {
        ["weapon_fire_mortar"] = ["shield_fireproof", "shield_dry", "ship_fireproof"],
        ["weapon_bronze_mortar"] = ["shield_swing", "utility_canopy"],
        ["weapon_tar_thrower"] = ["crew_warm_coat", "weapon_warm_barrel"],
        ["crew_pistoleer"] = ["crew_no_dizzy", "crew_bullet_catch", "crew_padded_coat", "crew_duck", "shield_bounce"],
        ["utility_plank_shield"] = ["weapon_cover_bite", "weapon_crank_pierce", "weapon_through_more", "crew_through_cover", "crew_far_pierce",
            "crew_cap_silver_bullets"],
        ["utility_water_keg"] = ["weapon_burn_more"],
        ["crew_hothead"] = ["utility_dizzy_tile", "utility_scratches"],
    };

    /// <summary>What the owner's deck must have besides, since these abilities help others.</summary>
    static readonly Dictionary<string, string[]> helped = new()
    {
        ["crew_rifleman"] = ["crew_boarding_shanty"],
        ["utility_plank_shield"] = ["captain_planks"],
        ["weapon_iron_cannon"] = ["captain_drill"],
    };

    public static IEnumerable<Choice> All =>
    [
        .. ItemUpgradeTemplateList.Iterator.Where(row => row.HasAbilities).SelectMany(row => new Choice[]
        {
            new(row.equipmentTemplateId, row.level, row.firstAbilityTemplateId),
            new(row.equipmentTemplateId, row.level, row.secondAbilityTemplateId, 1),
        }),
        .. CaptainTemplateList.Iterator.Where(captain => !captain.isUnavailableForUser).SelectMany(captain => CaptainUpgradeTemplateList
            .GetAbilitiesInfo(captain.id).Select(info => new Choice(captain.id, info.level, info.abilityUnlock, IsOfItem: false))),
        .. ShipTemplateList.Iterator.Where(ship => !ship.isUnavailableForUser).SelectMany(ship =>
            ship.passiveAbilities.Select(ability => new Choice(ship.id, 1, ability, IsOfItem: false))),
    ];

    public string? Answers => answered.FirstOrDefault(pair => pair.Value.Contains(Ability) || pair.Value.Contains(Owner)).Key;
    public string? Helps => helped.FirstOrDefault(pair => pair.Value.Contains(Ability)).Key;

    /// <summary>Removes it from the tables of the current world, if a captain or ship has it.</summary>
    public void Remove()
    {
        if (ShipTemplateList.Contains(Owner))
        {
            var ship = OwnTable<ShipTemplateList, ShipTemplate>().Find(row => row.id == Owner)!;
            ship.passiveAbilities = [.. ship.passiveAbilities.Where(ability => ability != Ability)];
        }
        else
            OwnTable<CaptainUpgradeTemplateList, CaptainUpgradeTemplate>().Find(row => row.templateId == Owner && row.level == Level)!
                .abilityUnlock = "";
    }

    /// <summary>Reads a table again, since worlds share the usual one.</summary>
    static List<TRow> OwnTable<TTable, TRow>() where TTable : AbstractTemplateList<TTable, TRow>, new() where TRow : AbstractTemplate
    {
        var table = new TTable();
        table.MakeCurrent();
        using var file = Utils.OpenDataFile(table.GetFileName());
        table.Load(file);
        return [.. AbstractTemplateList<TTable, TRow>.Iterator];
    }
}
