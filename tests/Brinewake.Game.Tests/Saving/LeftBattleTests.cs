namespace Brinewake.Game.Tests.Saving;

/// <summary>The player leaves a running battle: by giving up, by closing the game, or because it crashes.</summary>
public class LeftBattleTests
{
    const string Fog = "booster_fog";
    static readonly TimeSpan week = TimeSpan.FromDays(7);

    PlayedGame game = null!;
    int starts;

    static ProfileData Player => UserProfile.Instance;
    static ServerProfileData Record => ServerConnection.Instance.simulator.userData.profile;
    static LobbyLogic Lobby => World.Current.Root.Find<LobbyLogic>()!;

    [SetUp] public void Open() => game = new();
    [TearDown] public void Close() => game.Dispose();

    void Start()
    {
        game.Start(seed: ++starts);
        game.AwaitHome();
        game.Until(() => !ServerConnection.IsBusy, "the server");
    }

    /// <summary>A captain with something to lose. The calendar begins in a week without a raid.</summary>
    void BecomeACaptain(BattleType type)
    {
        Start();
        Device.Current.IsForDevelopers = true;
        foreach (var (cheat, value) in new[] { (Cheats.SkirmishSkip, 0), (Cheats.SetLevel, 16) }) ServerConnection.UseCheat(cheat, value, _ => { });
        game.Until(() => !ServerConnection.IsBusy, "the career");
        var (ship, amulet) = (Record.activeShip!, AmuletsTemplateList.First().id);
        (Record.skirmishRating, Record.armada.rating, Record.skirmishStreakRewardCounter) = (500, 500, 2);
        Record.boosters = [new(Fog, 1)];
        Record.amuletsStorage.equippedAmuletsDefault[ship] = [amulet];
        Record.amuletsStorage.equippedAmuletsRaid[ship] = [amulet];
        ServerConnection.SetBooster(Fog);
        game.Stop();
        game.Pass(type == BattleType.Raid ? 2 * week : week);
        Start();
    }

    void Fight(BattleType type)
    {
        switch (type)
        {
            case BattleType.Skirmish:
                ServerConnection.PrepareSkirmishBattle(0, false, (_, _) => Lobby.StartSkirmishBattle());
                break;
            case BattleType.Campaign:
                Lobby.StartCampaignBattle(CampaignTemplateList.Iterator[0].id);
                break;
            case BattleType.ShortEvent:
                UserProfile.currentBattleShortEventId = ShortEventsScheduleTemplateList.GetCurrentEvents().Single().id;
                ServerConnection.ShortEventStartBattle(enemy =>
                {
                    UserProfile.currentBattleType = BattleType.ShortEvent;
                    Lobby.StartShortEventBattle(new() { playerProfile = Player, enemyProfile = enemy });
                });
                break;
            case BattleType.Armada:
                ServerConnection.GenerateArmadaEnemy(0, true, long.MaxValue, true, met =>
                {
                    Player.armada.AddEnemy(met);
                    new ArmadaDeparture(Lobby, null, null).SetSail([Player.activeShip], met.profile!.internalSkirmishId, null!, () => { });
                }, 1);
                break;
            case BattleType.Raid:
                var raid = RaidDataManager.Of(ShortEventsScheduleTemplateList.GetCurrentEvents().Single());
                raid.CollectShips();
                UserProfile.currentBattleType = BattleType.Fake;
                raid.PrepareForNextBattle();
                UserProfile.currentBattleType = BattleType.Raid;
                ServerConnection.RaidStart(Lobby.StartRaidBattle);
                break;
        }
        var started = false;
        game.Until(() => game.Scene.StartsWith("BattleScene", StringComparison.Ordinal), "the battle");
        BattleEventManager.Subscribe(BattleEvents.BattleStarted, _ => started = true);
        game.Until(() => started, "the first shot");
        game.Pass(3);
    }

    /// <summary>What a battle can cost, as far as it is lost.</summary>
    string Lost()
    {
        var (now, was) = (game.Stored.profile, Record.activeShip!);
        return string.Join(", ", new[]
        {
            ("rating", now.skirmishRating < 500), ("streak", now.skirmishStreakRewardCounter == 0), ("repairs", now.GetShip(was)!.repairTime > 0),
            ("booster", now.boosters.Length == 0 || now.activeBoosterId != Fog), ("amulets", now.amuletsStorage.equippedAmuletsDefault.Count == 0),
            ("armada", now.armada.rating < 500 && now.armadaAvailableFights == 2), ("raid amulets", now.amuletsStorage.equippedAmuletsRaid.Count == 0),
            ("lead", now.raidData?.currentEnemyState != null),
        }.Where(possession => possession.Item2).Select(possession => possession.Item1));
    }

    [TestCase(BattleType.Skirmish, "rating, streak, repairs, booster, amulets")]
    [TestCase(BattleType.Campaign, "repairs, amulets")]
    [TestCase(BattleType.ShortEvent, "repairs, amulets")]
    [TestCase(BattleType.Armada, "amulets, armada")]
    [TestCase(BattleType.Raid, "raid amulets, lead")]
    public void Closing_costs_as_much_as_giving_up_but_a_crash_costs_nothing(BattleType type, string costs)
    {
        BecomeACaptain(type);
        Fight(type);
        game.Stop(crashes: true);
        Start();
        Assert.That(Lost(), Is.Empty, "after a crash");
        Fight(type);
        // Pausing first must not help.
        BattleUI.Instance.PauseGame(true);
        game.Stop();
        Start();
        Assert.That(Lost(), Is.EqualTo(costs), "after closing");

        game.Dispose();
        game = new();
        BecomeACaptain(type);
        Fight(type);
        BattleUI.Instance.OnSurrenderButtonClick();
        game.Pass(1);
        Assert.That(Lost(), Is.EqualTo(costs), "after giving up");
    }

    /// <summary>The tutorial's battles cannot be given up either.</summary>
    [Test]
    public void Closing_during_the_tutorial_costs_nothing()
    {
        BecomeACaptain(BattleType.Skirmish);
        Fight(BattleType.Skirmish);
        Player.tutorialSequenceIndex = 0;
        game.Stop();
        Start();
        Assert.That(Lost(), Is.Empty);
    }
}
