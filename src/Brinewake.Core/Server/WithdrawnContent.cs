namespace Brinewake.Core.Server;

/// <summary>
/// Sets aside what the player has of things whose rows have left the tables, so that the game finds a row for everything that it shows or uses. It
/// waits in his document until the row is back. What would soon have ended anyway is lost, such as the offers of a day.
/// </summary>
/// <remarks>Upgrades, parts, recipes and amulets stay where they are, since the game only looks for those of existing things.</remarks>
sealed class WithdrawnContent
{
    readonly SimulatorProfileContainer data, absent;
    readonly ServerProfileData profile, waiting;
    bool isAnyWaiting;

    WithdrawnContent(SimulatorProfileContainer data)
    {
        (this.data, absent) = (data, data.withdrawn ?? new() { profile = new() { shipyard = [] } });
        (profile, waiting) = (data.profile, absent.profile);
    }

    public static void SetAside(SimulatorProfileContainer data)
    {
        var content = new WithdrawnContent(data);
        content.SortFleet();
        content.SortThings();
        content.SortProgress();
        data.withdrawn = content.isAnyWaiting ? content.absent : null;
        content.EndWhatPasses();
        content.ChooseShip();
    }

    void SortFleet()
    {
        Sort(ref profile.ships, ref waiting.ships, IsKnown);
        Sort(ref profile.shipyard, ref waiting.shipyard, id => string.IsNullOrEmpty(id) || IsOwned(id));
        Sort(ref profile.limitedShipyard.slots, ref waiting.limitedShipyard.slots, trial => IsOwned(trial.shipId));
        Sort(profile.equipmentMap, waiting.equipmentMap, IsOwned);
        Sort(profile.amuletsStorage.equippedAmuletsDefault, waiting.amuletsStorage.equippedAmuletsDefault, IsOwned);
    }

    void ChooseShip()
    {
        if (profile.ships.Length == 0) ServerSimulator.GiveStartShip(profile);
        if (!IsOwned(profile.activeShip)) profile.activeShip = profile.ships[0].id;
    }

    bool IsOwned(string? shipId) => profile.GetShip(shipId) != null;

    void SortThings()
    {
        Sort(ref profile.captains, ref waiting.captains, IsKnown);
        Sort(ref profile.boosters, ref waiting.boosters, IsKnown);
        Sort(ref profile.shipGear, ref waiting.shipGear, IsKnown);
        foreach (var ship in profile.ships)
            if (!CaptainTemplateList.Contains(ship.captain)) ship.captain = GameParameters.defaultCaptain;
        if (!string.IsNullOrEmpty(profile.activeBoosterId) && !BoosterTemplateList.Contains(profile.activeBoosterId)) profile.activeBoosterId = "";
    }

    void SortProgress()
    {
        data.achievements ??= [];
        absent.achievements ??= [];
        Sort(ref data.achievements, ref absent.achievements, stage => AchievementTemplateList.Contains(stage.CurrentStageId));
        SortSeason();
    }

    /// <summary>Another season may have stood in for the one that is back. Its points are added.</summary>
    void SortSeason()
    {
        if (ServerSimulator.IsBattlePassActive(waiting))
        {
            waiting.battlePass!.points += profile.battlePass?.points ?? 0;
            (profile.battlePass, waiting.battlePass) = (waiting.battlePass, null);
        }
        if (profile.battlePass != null && !ServerSimulator.IsBattlePassActual(profile))
            (profile.battlePass, waiting.battlePass) = (null, profile.battlePass);
        isAnyWaiting |= waiting.battlePass != null;
    }

    /// <summary>What has waited comes first, so that it counts before anything that has taken its place.</summary>
    void Sort<T>(ref T[] here, ref T[] there, Predicate<T> isKnown)
    {
        T[] all = [.. there, .. here];
        (here, there) = (Array.FindAll(all, isKnown), Array.FindAll(all, one => !isKnown(one)));
        isAnyWaiting |= there.Length > 0;
    }

    void Sort<T>(Dictionary<string, T> here, Dictionary<string, T> there, Predicate<string> isKnown)
    {
        foreach (var (id, one) in there) here[id] = one;
        there.Clear();
        foreach (var id in here.Keys.Where(id => !isKnown(id)).ToArray())
            if (here.Remove(id, out var one)) there.Add(id, one);
        isAnyWaiting |= there.Count > 0;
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
