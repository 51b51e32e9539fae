namespace Brinewake.Benchmarks.Careers;

/// <summary>
/// Armadas, raids and weekly events in long careers. Their battles are not simulated. The chances to win are those for which the opponents are balanced.
/// </summary>
sealed class Modes(Rules rules, Random luck)
{
    const double Armada = 0.6, EventBattle = 0.64;
    const int MinutesForArmada = 20, SecondsOfABattle = 90, EventBattlesPerHour = 10;
    /// <summary>For each raid, the level on which it is an even match, and the chance that a fleet with all upgrades has to clear it.</summary>
    static readonly (int Level, double Most)[] raids =
        [(18, 0.95), (25, 0.95), (30, 0.95), (35, 0.95), (37, 0.95), (38, 0.9), (40, 0.6), (40, 0.4), (40, 0.2)];

    ServerProfileData Me => rules.Me;
    /// <summary>Points in the week's event, or null if there is none with points.</summary>
    public ServerShortEventPlayerData? Event => Me.activeShortEventsData?.Find(one =>
        ShortEventsScheduleTemplateList.TryGetValue(one.eventRecordTemplateId, out var record) && record.Event.MaxPoints > 0);

    public void PlayToday(BattleStatisticsData usual, int minutes)
    {
        var open = rules.Open;
        rules.Ask<BaseResponse>(new ShortEventsGetInfoRequest());
        if (!ServerSimulator.IsBattlePassActive(Me)) rules.Ask<BaseResponse>(new BattlePassGetNewRequest());
        if (open.Contains(Functions.Armada)) Sail(usual, Math.Max(1, minutes / MinutesForArmada));
        if (open.Contains(Functions.Raid)) Raid(usual);
        if (open.Contains(Functions.ShortEvent)) Race(usual, Math.Max(2, minutes * EventBattlesPerHour / 60));
    }

    void Sail(BattleStatisticsData usual, int most)
    {
        rules.Ask<BaseResponse>(new GetArmadaInfoRequest());
        for (var count = Math.Min(most, Me.armadaAvailableFights); count > 0; count--)
        {
            var enemy = rules.Ask<ArmadaSaveEnemyResponse>(new ArmadaGenerateEnemyRequest(0, false, 0, long.MaxValue, false)).enemyBuild!;
            var ships = Me.shipyard.OfType<string>().Take(GameParameters.armadaSlots.Count(level => level <= Me.level)).ToArray();
            rules.Ask<BaseResponse>(new ArmadaStartRequest(ships, ships.Length, enemy.data!.uid!));
            for (var (isWon, isOver) = (luck.NextDouble() < Armada, false); !isOver; rules.Now += SecondsOfABattle)
                isOver = rules.Ask<ArmadaBattleResponse>(new ArmadaBattleEndedRequest(isWon, usual)).stopSequence;
        }
    }

    /// <summary>Once in each event, with all ships.</summary>
    void Raid(BattleStatisticsData usual)
    {
        if (ServerRaidData.ActiveRaidId is not { } active || Me.raidData?.raidRecordId == active) return;
        var own = Me.shipyard.OfType<string>().Select(id => new ServerRaidShipData { uniqueId = id, shipTemplateId = Me.GetShip(id)!.templateId });
        rules.Ask<BaseResponse>(new RaidStartRequest(own));
        var (raid, enemies) = (Me.raidData!, EquipmentTemplateList.Instance.GetRaidBuilds(Me.raidData!.raidLevel).Count);
        var (even, most) = raids[raid.raidLevel - 1];
        var chance = Math.Clamp(0.5 + (Me.level - even) * 0.08, 0.05, most);
        var beaten = luck.NextDouble() < chance ? enemies : luck.Next(enemies);
        for (var enemy = 0; enemy < beaten; enemy++, rules.Now += SecondsOfABattle)
            rules.Ask<BaseResponse>(new RaidBattleEndedRequest(true, usual, raid.playerShips[0], 0));
        rules.Ask<BaseResponse>(new RaidClaimRewardRequest());
    }

    void Race(BattleStatisticsData usual, int count)
    {
        for (; count > 0 && Event is { } week && week.points < ShortEventsScheduleTemplateList.Get(week.eventRecordTemplateId!).Event.MaxPoints; count--)
        {
            rules.Ask<BaseResponse>(new ShortEventStartBattleRequest(week.eventRecordTemplateId!));
            rules.Ask<BaseResponse>(new ShortEventBattleEndedRequest(luck.NextDouble() < EventBattle, usual));
            rules.Now += SecondsOfABattle;
        }
    }
}
