namespace Brinewake.Core.Server;

/// <summary>
/// Sets aside what the player has of things whose rows have left the tables, so that the game finds a row for everything that it shows or uses. It
/// waits in his document until the row is back. What would soon have ended anyway is lost, such as the offers of a day.
/// </summary>
/// <remarks>
/// Parts, recipes, amulets and the upgrades of missing items stay where they are, since the game only looks for those of existing things.
/// </remarks>
sealed class WithdrawnContent
{
    readonly SimulatorProfileContainer data, kept;
    readonly ServerProfileData profile, keptProfile;
    bool isAnyKept;

    WithdrawnContent(SimulatorProfileContainer data)
    {
        (this.data, kept) = (data, data.withdrawn ?? new() { profile = new() { shipyard = [] } });
        (profile, keptProfile) = (data.profile, kept.profile);
    }

    public static void SetAside(SimulatorProfileContainer data)
    {
        var content = new WithdrawnContent(data);
        content.SeparateFleet();
        content.SeparateThings();
        content.SeparateUpgrades();
        content.SeparateProgress();
        data.withdrawn = content.isAnyKept ? content.kept : null;
        content.EndWhatPasses();
        content.ChooseShip();
    }

    void SeparateFleet()
    {
        Separate(ref profile.ships, ref keptProfile.ships, IsKnown);
        Separate(ref profile.shipyard, ref keptProfile.shipyard, id => string.IsNullOrEmpty(id) || IsOwned(id));
        Separate(ref profile.limitedShipyard.slots, ref keptProfile.limitedShipyard.slots, trial => IsOwned(trial.shipId));
        Separate(profile.equipmentMap, keptProfile.equipmentMap, IsOwned);
        Separate(profile.amuletsStorage.equippedAmuletsDefault, keptProfile.amuletsStorage.equippedAmuletsDefault, IsOwned);
    }

    void ChooseShip()
    {
        if (profile.ships.Length == 0) ServerSimulator.GiveStartShip(profile);
        if (!IsOwned(profile.activeShip)) profile.activeShip = profile.ships[0].id;
    }

    bool IsOwned(string? shipId) => profile.GetShip(shipId) != null;

    void SeparateThings()
    {
        Separate(ref profile.captains, ref keptProfile.captains, IsKnown);
        Separate(ref profile.boosters, ref keptProfile.boosters, IsKnown);
        Separate(ref profile.shipGear, ref keptProfile.shipGear, IsKnown);
        foreach (var ship in profile.ships)
            if (!CaptainTemplateList.Contains(ship.captain)) ship.captain = GameParameters.defaultCaptain;
        if (!string.IsNullOrEmpty(profile.activeBoosterId) && !BoosterTemplateList.Contains(profile.activeBoosterId)) profile.activeBoosterId = "";
    }

    /// <summary>An item may have lost its last levels or a choice between abilities. It is then used as far as its levels go.</summary>
    void SeparateUpgrades()
    {
        foreach (var (id, upgrade) in profile.itemUpgrades)
        {
            if (!Utils.TemplateIsExists(id)) continue;
            if (keptProfile.itemUpgrades.Remove(id, out var before))
            {
                upgrade.level = Math.Max(upgrade.level, before.level);
                foreach (var (level, choice) in before.abilities) upgrade.abilities.TryAdd(level, choice);
            }
            var highest = ItemUpgradeTemplateList.GetMaxLevelForItem(id);
            var choices = ItemUpgradeTemplateList.GetAll(id).Where(row => row.HasAbilities).Select(row => row.level).ToHashSet();
            if (upgrade.level <= highest && upgrade.abilities.Keys.All(choices.Contains)) continue;
            keptProfile.itemUpgrades[id] = new() { level = upgrade.level, abilities = new(upgrade.abilities) };
            upgrade.level = Math.Min(upgrade.level, highest);
            foreach (var level in upgrade.abilities.Keys.Except(choices).ToArray()) upgrade.abilities.Remove(level);
        }
        isAnyKept |= keptProfile.itemUpgrades.Count > 0;
    }

    void SeparateProgress()
    {
        data.achievements ??= [];
        kept.achievements ??= [];
        Separate(ref data.achievements, ref kept.achievements, stage => AchievementTemplateList.Contains(stage.CurrentStageId));
        SeparateSeason();
    }

    /// <summary>
    /// Another season may have stood in for the one that is back. Its points are added. If the one that is back has ended meanwhile, it is paid.
    /// </summary>
    void SeparateSeason()
    {
        if (ServerSimulator.IsBattlePassActive(keptProfile))
        {
            keptProfile.battlePass!.points += profile.battlePass?.points ?? 0;
            (profile.battlePass, keptProfile.battlePass) = (keptProfile.battlePass, null);
        }
        else if (ServerSimulator.IsBattlePassActual(keptProfile))
        {
            var current = profile.battlePass;
            profile.battlePass = keptProfile.battlePass;
            ServerSimulator.KeepRewards(profile);
            (profile.battlePass, keptProfile.battlePass) = (current, null);
        }
        if (profile.battlePass != null && !ServerSimulator.IsBattlePassActual(profile))
            (profile.battlePass, keptProfile.battlePass) = (null, profile.battlePass);
        isAnyKept |= keptProfile.battlePass != null;
    }

    /// <summary>What was kept comes first, so that it counts before anything that has taken its place.</summary>
    void Separate<T>(ref T[] used, ref T[] kept, Predicate<T> isKnown)
    {
        T[] all = [.. kept, .. used];
        (used, kept) = (Array.FindAll(all, isKnown), Array.FindAll(all, one => !isKnown(one)));
        isAnyKept |= kept.Length > 0;
    }

    void Separate<T>(Dictionary<string, T> used, Dictionary<string, T> kept, Predicate<string> isKnown)
    {
        foreach (var (id, one) in kept) used[id] = one;
        kept.Clear();
        foreach (var id in used.Keys.Where(id => !isKnown(id)).ToArray())
            if (used.Remove(id, out var one)) kept.Add(id, one);
        isAnyKept |= kept.Count > 0;
    }

    // ---- what passes anyway

    void EndWhatPasses()
    {
        ref var shop = ref profile.productsInfo;
        if (shop.everydayProducts is { } today && today.Values.Any(product => LeaveOut(product.Item2))) today.Clear();
        if (shop.adaptiveShipOfferData is { shipId.Length: > 0 } offer && !IsKnown(offer)) shop.adaptiveShipOfferData = null;
        if (profile.factionData?.selectedFactionId is { Length: > 0 } side && !FactionsList.Contains(side)) profile.factionData = null;
        if (profile.raidData is { } raid) LeaveOut(raid);
        foreach (var reward in (ServerReward?[])[profile.previousBattlePassReward, profile.armada.leftReward, profile.unseenLevels?.reward,
            .. data.dailyTasks?.tasks?.Select(task => task.Reward) ?? []])
            if (reward != null) LeaveOut(reward);
    }

    /// <summary>The ships that have begun a raid go on without what is missing.</summary>
    static void LeaveOut(ServerRaidData raid)
    {
        var gone = raid.mercenaries.FindAll(build => !EquipmentTemplateList.Contains(build));
        raid.mercenaries.RemoveAll(gone.Contains);
        raid.playerShips.RemoveAll(ship => !ShipTemplateList.Contains(ship.shipTemplateId) || gone.Contains(ship.uniqueId!));
        if (!ShipTemplateList.Contains(raid.currentEnemyState?.shipTemplateId)) raid.currentEnemyState = null;
        foreach (var ship in raid.playerShips.Append(raid.currentEnemyState).OfType<ServerRaidShipData>())
        {
            ship.equipment.RemoveAll(item => !Utils.TemplateIsExists(item.itemTemplateId ?? ""));
            ship.gear.RemoveAll(piece => !ShipGearList.Contains(piece.templateId));
            if (!CaptainTemplateList.Contains(ship.captainTemplateId)) ship.captainTemplateId = GameParameters.defaultCaptain;
        }
    }

    /// <summary>Returns whether anything was missing.</summary>
    static bool LeaveOut(ServerReward reward)
    {
        var before = reward.CalcRewardItemsCount();
        reward.ships = reward.ships?.Where(IsKnown).ToArray();
        reward.captains = reward.captains?.Where(IsKnown).ToArray();
        reward.boosters = reward.boosters?.Where(IsKnown).ToArray();
        reward.amulets = reward.amulets?.Where(IsKnown).ToArray();
        reward.shipGear = reward.shipGear?.Where(IsKnown).ToArray();
        reward.craftDataTemplates = reward.craftDataTemplates?.Where(unlock => Utils.TemplateIsExists(unlock.itemId ?? "")).ToArray();
        foreach (var id in reward.itemFragments?.Keys.ToArray() ?? [])
            if (!Utils.TemplateIsExists(id)) reward.itemFragments!.Remove(id);
        return reward.CalcRewardItemsCount() < before;
    }

    static bool IsKnown(ServerShipData ship) => ShipTemplateList.Contains(ship.templateId);
    static bool IsKnown(ServerCaptainData captain) => CaptainTemplateList.Contains(captain.templateId);
    static bool IsKnown(ServerBoosterData booster) => BoosterTemplateList.Contains(booster.templateId);
    static bool IsKnown(ServerAmuletData amulet) => AmuletsTemplateList.Contains(amulet.id);
    static bool IsKnown(ServerShipGearData gear) => ShipGearList.Contains(gear.templateId);
    static bool IsKnown(ServerShipAdaptiveOfferData offer) =>
        ShipTemplateList.Contains(offer.shipId) && ShipGearList.Contains(offer.firstGearId) && ShipGearList.Contains(offer.secondGearId);
}
