/*
 * Checks how players find opponents for skirmishes and armadas. Ann puts a second player into the
 * server's queue through a TestClient, then Prepare or Meet lets the game search and waits for its
 * callback. The tests compare who is found, with which rating and which ships. LogIn must come
 * first, because Ann's build is made from the profile of the player who is logged in.
 */
using System.Text.Json;

namespace Brinewake.Game.Tests.Login;

/// <summary>Two players on the same server meet each other's ships.</summary>
public class MatchmakingTests : LoginTest
{
    protected override (string File, string Rows)[] Tables =>
    [
        ("WeaponTemplateList", """{"id": "gun", "shape": "Square", "health": "10", "weight": 10, "settings": "gun_one"}"""),
        ("SkirmishLeagueTemplateList",
            """{"id": "bay", "from_rating": "0", "to_rating": "20", "leaderboard_id": "bay"}, {"id": "sea", "from_rating": "20", "to_rating": "0", "leaderboard_id": "sea"}"""),
        ("MMGameModeSettings",
            """{"id": "client", "power_mult": 1}, {"id": "skirmish", "power_mult": 1, "rating_offset": 30, "min_power": 50, "power_to_rating_filter": 0}, {"id": "armada", "power_mult": 1, "rating_offset": 60}"""),
        ("ShipRandomGen/BuildsRatio",
            """{"id": "all", "crew_ideal": "40", "crew_dispersion": "0", "cannons_ideal": "40", "cannons_dispersion": "0"}"""),
    ];

    /// <summary>
    /// The callback comes during the frames that Until runs, and null means that it has not come
    /// yet. Each call makes a new search, so a test can compare the results before and after Ann
    /// joins.
    /// </summary>
    ProfileData Prepare()
    {
        ProfileData? found = null;
        ServerConnection.PrepareSkirmishBattle(0, false, (enemy, _) => found = enemy);
        Until(() => found != null, "an opponent");
        return found!;
    }

    /// <summary>
    /// Logs in beside the game under another name and queues a copy of the current player's build.
    /// The info is JSON inside a JSON string, hence its escaped quotes, while only double braces
    /// insert values. The caller owns the client and has to dispose of it.
    /// </summary>
    TestClient Ann(string mode, int rating)
    {
        var ann = new TestClient(Server.Address);
        ann.LogIn("other");
        ann.Ask("QuickMMAddRequest",
            $$""" "mm_id":"{{mode}}","name":"Ann","info":"{\"name\":\"Ann\",\"avatar\":\"avatar3\"}","build":{{JsonSerializer.Serialize(UserProfile.Instance.GenerateDataForQuickMM())}},"rating":{{rating}},"power":100 """);
        return ann;
    }

    [Test]
    public void Players_fight_each_other_s_ships()
    {
        LogIn();
        // With an empty queue the search still gives an opponent, but a made-up one.
        Assert.That(Prepare().IsFakeProfile, "nobody is there yet");
        using var other = Ann("skirmish", 20);

        var enemy = Prepare();
        Assert.That((enemy.name, enemy.avatarId, enemy.skirmishRating, enemy.GetCurrentShip()!.templateId),
            Is.EqualTo(("Ann", "avatar3", 20, "sloop")));

        // The opponent reaches StartSkirmishBattle through this static field, which is null again
        // once the battle has been handed over.
        UserProfile.mmProfile = enemy;
        BattleParameters? battle = null;
        ServerConnection.StartSkirmishBattle(parameters => battle = parameters);
        Until(() => battle != null, "the battle");
        Assert.That((battle!.enemyProfile, UserProfile.mmProfile), Is.EqualTo((enemy, (ProfileData?)null)));

        Reward? reward = null;
        ServerConnection.CurrentBattleEnded(true, new() { gameEndType = "boarding" }, granted => reward = granted);
        // The reward alone is not enough to wait for: the other player's search below needs the
        // ship to have arrived on the server.
        Until(() => reward != null && !ServerConnection.IsBusy, "the reward and the ship's way to the server");
        // A base of 0 with offsets of 100 and 0 asks for ratings from 0 to 100, where the player
        // must now stand with his rating after the reward.
        var found = other.Ask("QuickMMFindRequest",
            """ "mm_id":"skirmish","baseRating":0,"offsetTop":100,"offsetBottom":0,"uniqueEnemy":true,"power":100 """);
        Assert.That(((string?)found["name"], (int)found["rating"]!), Is.EqualTo((UserProfile.Instance.name, reward!.skirmishRating)));
    }

    /// <summary>
    /// Ann queues with 4000 against a player of 7000. Without defeats she is met at 7000, after
    /// three defeats only at 4200, and in both cases her sloop has been upgraded to keep up.
    /// </summary>
    [TestCase(0, 7000)]
    [TestCase(3, 4200, Description = "nor does he keep losing")]
    public void Who_has_outgrown_everybody_meets_one_from_below_who_has_caught_up(int defeats, int rating)
    {
        LogIn();
        for (var i = 0; i < defeats; i++) UserProfile.CountSkirmish(false);
        using var other = Ann("skirmish", 4000);
        (UserProfile.Instance.skirmishRating, UserProfile.SkirmishLeagueData) = (7000, new() { templateId = "sea" });

        var enemy = Prepare();
        Assert.That((enemy.name, enemy.skirmishRating), Is.EqualTo(("Ann", rating)));
        Assert.That(enemy.GetShipUpgradeData("sloop").level, Is.GreaterThan(1));
    }

    [Test]
    public void Who_is_about_to_leave_his_league_still_meets_the_fleets_of_others()
    {
        LogIn();
        using var other = Ann("armada", 50);
        Assert.That(Meet(), Is.EqualTo("Ann"));
        // The first Meet has added Ann to the armada's enemies, so this search must bring somebody
        // else.
        Assert.That(Meet(), Is.Not.EqualTo("Ann"), "nobody waits there twice");
    }

    /// <summary>Players of level 5 usually have a rating of 200. A lower one counts a little, a higher one says nothing about their fleets.</summary>
    [TestCase(100, 220), TestCase(1000, 250)]
    public void Fleets_find_their_equals(int rating, int equal)
    {
        // In the second case 250 is only 50 away from the usual 200, within the armada's
        // rating_offset of 60, yet 750 away from the player's own 1000. In the first, 220 is 120
        // above the player's 100, so his own rating alone would not lead to her.
        LogIn();
        (UserProfile.Instance.level, UserProfile.Instance.skirmishRating, UserProfile.SkirmishLeagueData) = (5, rating, new() { templateId = "sea" });
        using var other = Ann("armada", equal);
        Assert.That(Meet(), Is.EqualTo("Ann"));
    }

    [Test]
    public void Veterans_meet_their_own_ships_under_another_captain()
    {
        LogIn();
        var (player, ship) = (UserProfile.Instance, UserProfile.Instance.activeShip);
        (player.level, player.shipyard, UserProfile.SkirmishLeagueData) = (36, [ship, ship, ship], new() { templateId = "sea" });
        player.GetShip(ship)!.GetSlot(0, 2).SetEquipment(ProfileData.GetEquipment("sailor"), 0);
        // Her rating is taken from the game's own search, after the player has been changed, so
        // that she stands right at its centre whatever the changes did to it.
        using var other = Ann("armada", ServerConnection.SearchForArmada(2, 0, true).baseRating);
        Assert.That(Meet(), Is.EqualTo("Ann"));
        Assert.That(player.armada.armadaClientEnemyBuilds[^1].profile!.ships, Has.Count.EqualTo(4));
    }

    /// <returns>The owner of the strongest fleet that is found for the armada map.</returns>
    string? Meet()
    {
        // Adds the rival to the armada before returning, so calls within one test affect each
        // other.
        ArmadaClientEnemyBuild? rival = null;
        ServerConnection.GetArmadaEnemyFromServer(0, long.MaxValue, 100, false, false, 2, found => rival = found);
        Until(() => rival != null, "a rival");
        UserProfile.Instance.armada.AddEnemy(rival!);
        return rival!.profile?.name;
    }
}
