/*
 * Turns reward rows, one Add call at a time, into amounts and objects on a shared ServerReward.
 * Add rolls the drop chance, then the count, and then chooses a case by the row's type; the
 * helpers create ships, recipes, captains, boosters, amulets and gear. Loot boxes go to the
 * separate list instead, with their contents already rolled, so that the caller decides whether to
 * merge them. Results build up between calls, and the checks for repeated recipes and captains
 * read what earlier rows have added.
 */
namespace Brinewake.Core.Rewards;

/// <summary>Rolls the rows of one reward.</summary>
sealed class RewardRoll(ServerReward reward, ServerProfileData profile, List<ServerAditionalReward> lootboxes, string? enemyShipTemplateId,
    bool generateCompensation)
{
    public void Add(RewardTemplate template)
    {
        // The chance of an alternative has already served as its weight in
        // ChooseAlternativeReward, so it is not rolled again. For other rows 25 percent becomes
        // 0.25, and a higher random number drops the row.
        if (!template.IsAlternative && Utils.RandomFloat() > new DataParameter(template.dropChance).Get() / 100) return;
        var (count, value) = (CountOf(template), template.value);
        switch (template.type)
        {
            // A profile without a battle pass gets no points for it.
            case RewardItemType.BattlePassPoints: reward.battlePassPoints += profile.battlePass == null ? 0 : count; break;
            // The left side is evaluated first, so the dictionary exists by the time the old
            // points are read from it.
            case RewardItemType.ShortEventPoints:
                (reward.shortEventPoints ??= [])[value] = reward.shortEventPoints.GetValueOrDefault(value) + count;
                break;
            case RewardItemType.BattlePassPremium: reward.battlePass = true; break;
            // Experience and soft cash from a beaten ship come from its template, not from the
            // row's count. Without an enemy ship they add 0.
            case RewardItemType.ExpShip: reward.experience += BeatenShip?.winExp ?? 0; break;
            case RewardItemType.ShipSoft: reward.softCash += BeatenShip?.winSoft ?? 0; break;
            case RewardItemType.Ship: Repeat(count, () => AddShip(value)); break;
            case RewardItemType.Template: Repeat(count, () => AddRecipe(value)); break;
            case RewardItemType.LootBox: Repeat(count, () => AddLootbox(value)); break;
            case RewardItemType.Captain: AddCaptain(value); break;
            case RewardItemType.SpecificFragment: AddFragments(value, count); break;
            case RewardItemType.RandomFragment:
                // The draw covers only fragments the player can still use. Null means there are
                // none left, and the whole count is paid in gold instead.
                if (RewardSimulator.GetRandomAvailableFragment(profile, value) is { } item) AddFragments(item, count);
                else Compensate(gold: RewardSimulator.ConvertItemFragmentsToGold(count));
                break;
            case RewardItemType.RandomCaptainFragment:
                if (RewardSimulator.GetRandomAvailableCaptainFragment(profile) is { } captain) AddFragments(captain, count);
                else Compensate(medals: RewardSimulator.ConvertCaptainsFragmentsToMedals(count));
                break;
            case RewardItemType.RandomShipFragment:
                if (RewardSimulator.GetRandomAvailableShipFragment(profile) is { } ship) AddFragments(ship, count);
                else Compensate(gold: RewardSimulator.ConvertShipFragmentsToGold(count));
                break;
            case RewardItemType.Booster: AddBooster(value, count); break;
            case RewardItemType.RandomBooster: AddBooster(GetRandomBooster(), count); break;
            case RewardItemType.Amulet: AddAmulet(value, count); break;
            case RewardItemType.RandomAmulet: AddAmulet(Utils.Random(AmuletsTemplateList.Iterator)?.id, count); break;
            case RewardItemType.Gear: AddGear(value, count); break;
            case RewardItemType.GearRandom: AddGear(GetRandomGearId(value), count); break;
            case RewardItemType.SkirmishRating: break; // Only battles change the rating.
            default:
                // The remaining types are plain amounts, stored by type. A type that is not among
                // Kinds adds nothing and is not logged.
                if (Amounts.Kinds.Contains(template.type)) reward[template.type] += count;
                break;
        }
    }

    /// <summary>A random number from the row's range, plus a bonus for the player's level.</summary>
    int CountOf(RewardTemplate template)
    {
        var count = new DataParameter(new ServerRandomData(["count"]).Get("count"));
        count.Init(template.count);
        // Whole steps above level 1 count: with a step of 5, level 10 gives 9 / 5 = 1 bonus and
        // level 11 gives 2. A step of 0 gives none instead of dividing by zero.
        count.LevelUp(new DataParameter(template.levelBonus), template.levelBonusStep == 0 ? 0 : (profile.level - 1) / template.levelBonusStep);
        return count.GetRounded();
    }

    ShipTemplate? BeatenShip => string.IsNullOrEmpty(enemyShipTemplateId) ? null : ShipTemplateList.Get(enemyShipTemplateId);

    static void Repeat(int count, Action add)
    {
        for (var i = 0; i < count; i++) add();
    }

    void AddShip(string templateId)
    {
        ServerShipData ship;
        if (templateId != "") ship = ServerSimulator.CreateShipBase(ShipTemplateList.Get(templateId));
        else
        {
            // The profile's filter is the only one here, so the generator cannot give it up; it
            // throws if no ship passes.
            var generator = new ItemsGenerator(profile.level);
            generator.AddShipFilter(profile.RewardRandomFilter);
            ship = generator.CreateRandomShip(profile, false);
        }
        reward.ships = [.. reward.ships ?? [], ship];
    }

    void AddRecipe(string itemId)
    {
        var id = itemId != "" ? itemId : GetRandomRecipe();
        // A random recipe may be null when the player has them all; the row then adds nothing. A
        // recipe named in the row is added without that check.
        if (id != null) reward.craftDataTemplates = [.. reward.craftDataTemplates ?? [], ServerSimulator.CreateUnlockTemplateData(id)];
    }

    string? GetRandomRecipe()
    {
        IEnumerable<AbstractTemplate> all = [.. WeaponTemplateList.Iterator, .. CrewTemplateList.Iterator, .. UtilityEquipmentTemplateList.Iterator,
            .. ShipTemplateList.Iterator];
        // Recipes already in this reward are left out too. As each one is stored before the next
        // is drawn, a count of 3 gives three different recipes, or fewer if they run out.
        return Utils.Random(all.Where(profile.RewardRandomFilter).Select(template => template.id)
            .Where(id => profile.GetCraftTemplate(id) == null && reward.craftDataTemplates?.Any(unlock => unlock.itemId == id) != true));
    }

    /// <summary>
    /// The contents are rolled at once by a nested GenerateReward. It gets no list for boxes, so
    /// boxes within this box are merged into its contents.
    /// </summary>
    void AddLootbox(string lootboxId) => lootboxes.Add(new ServerAditionalReward
    {
        lootboxTemplateid = lootboxId,
        reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(LootBoxTemplateList.Get(lootboxId).reward), profile),
    });

    void AddFragments(string id, int count)
    {
        // Only the part that fits the remaining upgrades stays in the reward; the surplus comes
        // back as medals or gold.
        RewardSimulator.AddFragmentsToReward(profile, reward.itemFragments ??= [], count, id, out var medals, out var gold);
        Compensate(medals, gold);
    }

    void Compensate(int medals = 0, int gold = 0)
    {
        // When compensation is off, the surplus is dropped without payment.
        if (!generateCompensation) return;
        reward.captainMedals += medals;
        reward.softCash += gold;
    }

    /// <summary>
    /// Returns its first argument, so that checks can be chained with ||: the first one that fails
    /// logs its reason and stops the rest.
    /// </summary>
    static bool Refuse(bool isWrong, string why)
    {
        if (isWrong) World.Current.Log.Warn(why);
        return isWrong;
    }

    void AddCaptain(string id)
    {
        // The order matters: the id is looked up in the list and the profile only once it is known
        // not to be empty. The last check stops two rows of one reward from granting the same
        // captain.
        if (Refuse(id == "", "Empty captain value") || Refuse(!CaptainTemplateList.Contains(id), "CaptainTemplateList doesn't contains: " + id)
            || Refuse(profile.IsCaptainUnlocked(id), "Trying to add already opened captain: " + id)
            || Refuse(reward.captains?.Any(captain => captain.templateId == id) == true, "Reward already has captain: " + id))
            return;
        reward.captains = [.. reward.captains ?? [], ServerSimulator.CreateCaptain(id, 1)];
    }

    void AddBooster(string? id, int count)
    {
        if (Refuse(string.IsNullOrEmpty(id), "Empty booster id")
            || Refuse(!BoosterTemplateList.Contains(id), "BoosterTemplateList.json doesn't contains: " + id))
            return;
        // A booster that is already in the reward has its count raised, so each id keeps a single
        // entry. Amulets are handled the same way.
        if (reward.boosters?.FirstOrDefault(booster => booster.templateId == id) is { } known) known.Add(count);
        else reward.boosters = [.. reward.boosters ?? [], new ServerBoosterData(id!, count)];
    }

    /// <summary>If the player's level is too low for any booster, one with the lowest required level. A spyglass has no effect.</summary>
    string? GetRandomBooster()
    {
        var useful = BoosterTemplateList.AllFiltered(booster => booster.type != BoosterType.Spyglass).ToArray();
        var open = Array.FindAll(useful, profile.RewardRandomFilter);
        // Min is evaluated only while a booster is being tested, so an empty list does not make it
        // throw.
        return Utils.Random(open.Length > 0 ? open : useful.Where(booster => booster.levelRequired == useful.Min(other => other.levelRequired)))?.id;
    }

    void AddAmulet(string? id, int count)
    {
        if (Refuse(string.IsNullOrEmpty(id), "Empty raid amulet id")
            || Refuse(!AmuletsTemplateList.Contains(id), $"Raid amulet {id} doesn't exists."))
            return;
        if (reward.amulets?.FirstOrDefault(amulet => amulet.id == id) is { } known) known.count += count;
        else reward.amulets = [.. reward.amulets ?? [], new ServerAmuletData(id!, count)];
    }

    void AddGear(string? templateId, int count)
    {
        if (string.IsNullOrEmpty(templateId)) return;
        // Gear is not stacked: a count of 3 gives three pieces, each with its own random id.
        reward.shipGear = [.. reward.shipGear ?? [],
            .. Enumerable.Range(0, count).Select(_ => new ServerShipGearData(Utils.Random().ToString(), templateId))];
    }

    /// <summary>If all gear is above the player's level, any piece is chosen, so that a box is never empty.</summary>
    string? GetRandomGearId(string rarity)
    {
        // An empty rarity accepts all gear; otherwise the text must parse as a GearRarity.
        var all = ShipGearList.AllFiltered(gear => rarity == "" || gear.rarity == Utils.ParseEnum<GearRarity>(rarity)).ToArray();
        // The fallback piece is drawn in any case, but used only if no gear passes the profile's
        // filter. The result is null only if no gear has the wanted rarity.
        return Utils.Random(all.Where(gear => profile.RewardRandomFilter(gear)).DefaultIfEmpty(Utils.Random(all)))?.id;
    }
}
