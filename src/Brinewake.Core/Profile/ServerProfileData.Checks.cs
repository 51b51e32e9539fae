/*
 * Brings a stored profile into a state the other methods can work with. CheckFields fills null
 * collections first and then fits the raid, faction and armada data to the current tables and
 * time.
 */
namespace Brinewake.Core.Profile;

/// <summary>Repairs what an older document lacks or what no longer fits changed tables.</summary>
public sealed partial class ServerProfileData
{
    public void CheckFields()
    {
        FillMissing();
        CheckRaid();
        CheckFaction();
        CheckArmada();
    }

    void FillMissing()
    {
        equipmentMap ??= [];
        shipUpgrades ??= [];
        shipUpgradeData ??= [];
        shipGear ??= [];
        itemUpgrades ??= [];
        avatarId ??= "";
        captains ??= [];
        itemFragmentsData ??= new();
        skirmishBattlesResult ??= [];
        sales ??= [];
        productsInfo.everydayProducts ??= [];
        unlockedShips ??= [];
        amuletsStorage ??= new();
        purchases ??= [];
    }

    void CheckRaid()
    {
        // Without raid levels in the tables there is nothing to clamp to, so the data is left
        // alone.
        if (raidData == null || EquipmentTemplateList.Instance.MaxRaidLevel == 0) return;
        raidData.raidLevel = Math.Min(raidData.raidLevel, EquipmentTemplateList.Instance.MaxRaidLevel);
        // The level is clamped first because the number of builds depends on it. With 5 defeated
        // and 4 builds the count becomes 4 and the raid is cleared; with 6 builds it is not.
        var builds = EquipmentTemplateList.Instance.GetRaidBuilds(raidData.raidLevel).Count;
        raidData.enemyDefeatedCount = Math.Min(raidData.enemyDefeatedCount, builds);
        raidData.isCleared = raidData.enemyDefeatedCount == builds;
    }

    public void CheckFaction()
    {
        if (factionData is not { isEnded: false }) return;
        // Only an event not yet marked as ended gets here. One missing from the schedule loses its
        // data, while one merely out of time keeps it and is marked as ended.
        if (!ShortEventsScheduleTemplateList.TryGetValue(factionData.factionEventId ?? "", out var scheduled)) factionData = null;
        else factionData.isEnded = !scheduled.IsInProgress(Utils.GetCurrentDate());
    }

    void CheckArmada()
    {
        armada ??= new();
        // A count of -1 stands for not set yet and becomes a full set of fights; 0 is a real count
        // and stays.
        if (armadaAvailableFights == -1) armadaAvailableFights = GameParameters.ArmadaTotalFights;
        armadaNextPredefinedEnemyIndex = Math.Max(1, armadaNextPredefinedEnemyIndex);
        armada.enemies.RemoveAll(enemy => enemy.ToClienData().profile == null);
        armada.CheckSearch();
    }
}
