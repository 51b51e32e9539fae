namespace Brinewake.Core.Server;

/// <summary>
/// Corrects times in a document written while the clock was ahead, which could lock ships, chests and gifts for hours or years. Past events are moved
/// to now at the latest, and no wait may last longer than if it began now.
/// </summary>
static class StoredMoments
{
    public static void Correct(SimulatorProfileContainer data)
    {
        var (profile, now) = (data.profile, Utils.GetCurrentTime());
        var (midnight, tomorrow) = (now + Utils.GetNextDayTimeLeft(), now + Utils.SECONDS_IN_DAY);
        NotAfter(ref profile.creationTime, now);
        foreach (var ship in profile.ships) NotAfter(ref ship.repairTime, now + Utils.GetTime(ShipTemplateList.Get(ship.templateId!).repairTime));
        NotAfter(ref profile.skirmishWinsChestAddedLastTime, now);
        NotAfter(ref profile.skirmishStreakChestAddedLastTime, now);
        NotAfter(ref profile.armadaAvailableFightsAddedLastTime, now);
        NotAfter(ref profile.armada.findEnemyStartTime, now);
        // Predefined fleets stay until they are beaten.
        var enemyLeaves =
            now + Utils.GetTime(GameParameters.ArmadaEnemyTimer + GameParameters.ArmadaTotalFights * GameParameters.ArmadaEnemyShowTimerLimit);
        foreach (var enemy in profile.armada.enemies.Where(enemy => enemy.endTime != long.MaxValue)) NotAfter(ref enemy.endTime, enemyLeaves);
        NotAfter(ref profile.afkStartTime, now);
        NotAfter(ref profile.afkCollectedTime, now);
        NotAfter(ref profile.productsInfo.everydayProductsRefreshTime, midnight);
        // The next reset of the advertisement limit depends on the device's time zone and can be up to half a day later.
        NotAfter(ref data.adsRefreshTime, tomorrow + Utils.SECONDS_IN_DAY);
        if (data.dailyTasks is { } day) NotAfter(ref day.refreshTime, midnight);
        foreach (AbstractMission task in (AbstractMission[])[.. data.missions ?? [], .. data.achievements ?? [], .. data.dailyTasks?.tasks ?? []])
            task.LastUpdate = Math.Min(task.LastUpdate, now);
        if (profile.productsInfo.adaptiveShipOfferData is { } offer && OffersExtraList.TryGetValue(offer.OfferId, out var settings))
            NotAfter(ref offer.endTime, now + settings.stayInShopTime);
        foreach (var (id, sale) in profile.sales)
            if (ShopSalesList.TryGetValue(id, out var row) && SaleBase.EndFromNow(row, sale.activeTrigger ?? "") is > 0 and var end)
                NotAfter(ref sale.timerEnds, end);
        NoneAfter(profile.productsInfo.freeProductsLastGet, now);
        NoneAfter(profile.adsData.restockAds, tomorrow);
    }

    static void NotAfter(ref long moment, long latest) => moment = Math.Min(moment, latest);

    static void NoneAfter(Dictionary<string, long>? moments, long latest)
    {
        foreach (var thing in moments?.Keys.ToArray() ?? []) moments![thing] = Math.Min(moments[thing], latest);
    }
}
