/*
 * Sends the analytics events battle_start and battle_end. Reinit triggers the first while a battle
 * is set up; AnnounceEnd triggers the second, or End for an armada. Each method collects common
 * fields in a dictionary and adds those of the battle type, with ship power from PowerFor or the
 * armada manager. Later battles of an armada send no start, and its unfinished battles no end.
 */
namespace Brinewake.Battle.Flow;

public sealed partial class BattleLogic
{
    static void SendStartAnalytics()
    {
        var (type, profile, parameters) = (UserProfile.currentBattleType, UserProfile.Instance, Parameters);
        // The two patterns joined by "or" both test the armada manager, so one destroyed enemy
        // ship or a selected index above 0 is enough to skip the report. Without a manager neither
        // matches and the report is sent.
        if (profile == null
            || type == BattleType.Armada && UserProfile.ArmadaManager is { EnemyShipsDestroyed: > 0 } or { SelectedPlayerShipIndex: > 0 })
            return;
        var report = new Dictionary<string, object>
        {
            ["ship"] = profile.GetCurrentShip()?.templateId!,
            ["mode"] = type.ToString(),
            ["level"] = profile.level,
            ["skirmish_rating"] = profile.skirmishRating,
        };
        switch (type)
        {
            case BattleType.Skirmish:
                report["enemy_id"] = parameters.enemyProfile.internalSkirmishId;
                report["enemy_rating"] = parameters.enemyProfile.skirmishRating;
                report["ship_power"] = PowerFor(MMGamemode.Skirmish);
                break;
            // Without campaign data no case matches, and the event goes out with the common fields
            // only.
            case BattleType.Campaign when UserProfile.campaignData is { } campaign:
                report["campaign_map"] = campaign.GetCurrentMapFullName();
                report["ship_power"] = PowerFor(MMGamemode.Client);
                break;
            case BattleType.Armada:
                report["ship_power"] = PowerFor(MMGamemode.Armada);
                report["enemy_internal_id"] = parameters.enemyProfile.internalSkirmishId;
                report["enemy_ship_id"] = parameters.enemyProfile.GetCurrentShip()?.templateId ?? "unknown";
                break;
        }
        AnalyticsUtils.SendEvent("battle_start", report);
    }

    static int PowerFor(MMGamemode mode) =>
        Parameters.playerProfile.GetCurrentShip() == null ? 0 : Parameters.playerProfile.CalcBuildPowerForMM(mode);

    static void SendBattleAnalytics(EndGameType endType, bool isVictory, int? armadaRating)
    {
        var (type, profile) = (UserProfile.currentBattleType, UserProfile.Instance);
        // IsArmadaInProgress turns false once the manager is ended, so the armada is reported by
        // its last battle.
        if (BattleTypeHelper.IsFake(type) || type == BattleType.Armada && IsArmadaInProgress) return;
        if (AbstractTutorial.DoesInstanceExist() && AbstractTutorial.Instance.IsTutorialInProgress) return;
        var ship = profile.GetCurrentShip();
        // Outside an armada this runs before the server is told the result, so level and balances
        // are those from before its answer.
        var report = new Dictionary<string, object>
        {
            ["mode"] = type.ToString(),
            ["result_type"] = endType.ToString(),
            ["ship"] = ship?.templateId!,
            ["captain"] = ship?.captain!,
            ["battle_result"] = isVictory ? "win" : "lose",
            ["level"] = profile.level,
            ["soft_balance"] = profile.softCash,
            ["hard_balance"] = profile.hardCash,
        };
        AddResult(report, type, armadaRating);
        AnalyticsUtils.SendEvent("battle_end", report);
    }

    static void AddResult(Dictionary<string, object> report, BattleType type, int? armadaRating)
    {
        switch (type)
        {
            case BattleType.Skirmish:
                report["skirmish_rating"] = UserProfile.Instance.skirmishRating;
                report["ship_power"] = PowerFor(MMGamemode.Skirmish);
                break;
            case BattleType.Campaign:
                var enemy = UserProfile.GetCampaignEnemyStatistic(UserProfile.lastCampaignBattleTemplateId);
                report["region"] = UserProfile.LastRegionIndex;
                report["enemy"] = UserProfile.lastCampaignBattleTemplateId;
                // An enemy without statistics counts as 0 attempts.
                report["attempts"] = enemy?.attempts ?? 0;
                report["campaign_map"] = UserProfile.campaignData!.GetCurrentMapFullName();
                report["ship_power"] = PowerFor(MMGamemode.Client);
                break;
            case BattleType.Armada:
                // End read this rating before the announcement; other battle types pass null.
                report["armada_rating"] = armadaRating ?? 0;
                report["ship_power"] = UserProfile.ArmadaManager!.CalcPower();
                break;
        }
    }
}
