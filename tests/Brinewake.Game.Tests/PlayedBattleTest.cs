/*
 * Base for tests that need a running battle. A derived test calls Start or BecomeACaptain and then
 * Fight, which asks the server for an opponent, starts the battle through the lobby and returns
 * shortly after it has begun. Player is the profile that the game shows, while Record is the
 * profile inside the server simulator, where the captain's possessions are written.
 */
namespace Brinewake.Game.Tests;

/// <summary>A player in the complete game who begins each kind of battle in the same way as the lobby does.</summary>
public abstract class PlayedBattleTest
{
    protected const string Fog = "booster_fog";
    static readonly TimeSpan week = TimeSpan.FromDays(7);

    private protected PlayedGame game = null!;
    /// <summary>
    /// Grows with each start, so a restart within a test runs with another seed than the start
    /// before.
    /// </summary>
    int starts;

    protected static ProfileData Player => UserProfile.Instance;
    protected static ServerProfileData Record => ServerConnection.Instance.simulator.userData.profile;
    static LobbyLogic Lobby => World.Current.Root.Find<LobbyLogic>()!;

    [SetUp] public void Open() => game = new();
    [TearDown] public void Close() => game.Dispose();

    protected void Start()
    {
        game.Start(seed: ++starts);
        game.AwaitHome();
        game.Until(() => !ServerConnection.IsBusy, "the server");
    }

    /// <summary>A captain with something to lose. The calendar begins in a week without a raid.</summary>
    protected void BecomeACaptain(BattleType type)
    {
        Start();
        Device.Current.IsForDevelopers = true;
        foreach (var (cheat, value) in new[] { (Cheats.SkirmishSkip, 0), (Cheats.SetLevel, 16) }) ServerConnection.UseCheat(cheat, value, _ => { });
        // Both cheats must have been answered before the record is changed by hand.
        game.Until(() => !ServerConnection.IsBusy, "the career");
        var (ship, amulet) = (Record.activeShip!, AmuletsTemplateList.First().id);
        (Record.skirmishRating, Record.armada.rating, Record.skirmishStreakRewardCounter) = (500, 500, 2);
        Record.boosters = [new(Fog, 1)];
        Record.amuletsStorage.equippedAmuletsDefault[ship] = [amulet];
        Record.amuletsStorage.equippedAmuletsRaid[ship] = [amulet];
        ServerConnection.SetBooster(Fog);
        // Stop waits for the last saves, so the changed record is stored. The week is added while
        // the game is closed, and the second start loads the record at the later time.
        game.Stop();
        game.Pass(week);
        Start();
    }

    protected void Fight(BattleType type)
    {
        switch (type)
        {
            case BattleType.Skirmish:
                // The battle starts only in the callback, once the server has prepared it.
                ServerConnection.PrepareSkirmishBattle(0, false, (_, _) => Lobby.StartSkirmishBattle());
                break;
            case BattleType.Campaign:
                var place = Record.campaignData!;
                Lobby.StartCampaignBattle(CampaignTemplateList.GetTemplateByParameters(place.map, place.region, place.waypoint)!.id);
                break;
            case BattleType.ShortEvent:
                UserProfile.currentBattleShortEventId = ShortEventsScheduleTemplateList.GetCurrentEvents()[0].id;
                ServerConnection.ShortEventStartBattle(enemy =>
                {
                    UserProfile.currentBattleType = BattleType.ShortEvent;
                    Lobby.StartShortEventBattle(new() { playerProfile = Player, enemyProfile = enemy });
                });
                break;
            case BattleType.Armada:
                ServerConnection.GenerateArmadaEnemy(0, true, long.MaxValue, true, met =>
                {
                    // SetSail receives only the opponent's id, so the opponent must be in the
                    // armada before.
                    Player.armada.AddEnemy(met);
                    new ArmadaDeparture(Lobby, null, null).SetSail([Player.activeShip], met.profile!.internalSkirmishId, null!, () => { });
                }, 1);
                break;
            case BattleType.Raid:
                var raid = RaidDataManager.Of(ShortEventsScheduleTemplateList.GetFirstActiveEvent(EventType.Raid)!);
                raid.CollectShips();
                // The type is Fake only while the raid prepares its battle, and must be Raid again
                // before RaidStart.
                UserProfile.currentBattleType = BattleType.Fake;
                raid.PrepareForNextBattle();
                UserProfile.currentBattleType = BattleType.Raid;
                ServerConnection.RaidStart(Lobby.StartRaidBattle);
                break;
        }
        var started = false;
        game.Until(() => game.Scene.StartsWith("BattleScene", StringComparison.Ordinal), "the battle");
        // Subscribes once the battle scene is open and waits for the event itself, since an open
        // scene does not mean that the fight has begun.
        BattleEventManager.Subscribe(BattleEvents.BattleStarted, _ => started = true);
        game.Until(() => started, "the first shot");
        // Three seconds of game time let the fight get under way before the test goes on.
        game.Pass(3);
    }
}
