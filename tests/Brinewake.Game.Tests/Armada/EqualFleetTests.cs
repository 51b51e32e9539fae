/*
 * Checks that EqualFleet builds opponents around the player's own ships, and that three handicaps,
 * one for each place in the armada, follow the results. BecomeVeteran changes the server's record
 * first and then converts it into the client's profile, which Player reads. Two tests look at such
 * fleets and at the stored handicaps, while the last feeds simulated results through HandicapAfter
 * alone.
 */
namespace Brinewake.Game.Tests.Armada;

/// <summary>Veterans meet fleets like their own in the armada.</summary>
public class EqualFleetTests : CareerTest
{
    static ProfileData Player => UserProfile.Instance;

    [SetUp]
    public void BecomeVeteran()
    {
        var player = ServerConnection.Instance.simulator.userData.profile;
        foreach (var ship in new[] { "ship_brig_hornet", "ship_lineship_aurora" })
            ServerSimulator.AddShipToProfile(LastLeagueDeckList.First().On(ShipTemplateList.Get(ship), [], "captain_default"), player);
        player.shipyard = [.. player.ships.Select(ship => ship.id)];
        player.level = 40;
        foreach (var item in player.itemUpgrades.Values) item.level = 10;
        UserProfile.SetProfile(ServerDataConverter.ConvertUserProfile(player));
    }

    /// <summary>
    /// A positive handicap makes the fleet weaker than the player's, a negative one stronger.
    /// </summary>
    static ProfileData Meet(float handicap) => EqualFleet.Under(new ProfileData { name = "Ann" }, Player, handicap)!;
    static IEnumerable<int> Powers(ProfileData fleet) => fleet.ships.Select(ship => fleet.CalcBuildPowerForMM(ship.id, MMGamemode.Armada));
    static int Levels(ProfileData fleet) => fleet.itemUpgrades.Values.Sum(item => item.level);

    [Test]
    public void They_have_the_same_ships_and_fewer_upgrades_or_more_ships()
    {
        var (equal, weaker, stronger) = (Meet(0), Meet(3), Meet(-0.5f));
        string[] ships = [.. Player.ships.Select(ship => ship.templateId)];
        Assert.That(Powers(equal), Is.EquivalentTo(Powers(Player)));
        // Handicap 3 takes three levels from each item above level 1, so one at 10 falls to 7.
        Assert.That((weaker.ships.Count, Levels(weaker)), Is.EqualTo((3, Levels(equal) - 3 * equal.itemUpgrades.Values.Count(item => item.level > 1))));
        Assert.That(stronger.ships.Select(ship => ship.templateId), Is.EquivalentTo(ships.Append(ships[0])));
    }

    [Test]
    public void Each_of_the_three_changes_with_the_results_against_it()
    {
        float[] Handicaps() => [.. Enumerable.Range(0, 3).Select(UserProfile.ArmadaHandicap)];
        var before = Handicaps();
        Player.level = 35;
        UserProfile.CountArmada(ServerConnection.SearchForArmada(2, 0, true).baseRating, true);
        Assert.That(Handicaps(), Is.EqualTo(before), "younger players meet other fleets");
        Player.level = 40;
        // A loss at place 0 must raise its handicap and a win at place 2 lower its own. The
        // baseRating tells CountArmada which fleet was met, and a rating of 0 must leave the
        // middle place alone. Reloading afterwards shows that the changes were saved.
        UserProfile.CountArmada(ServerConnection.SearchForArmada(0, 0, true).baseRating, false);
        UserProfile.CountArmada(ServerConnection.SearchForArmada(2, 0, true).baseRating, true);
        UserProfile.CountArmada(0, true);
        UserProfile.LoadLocalData();
        Assert.That(Handicaps().Zip(before, (now, then) => Math.Sign(now - then)), Is.EqualTo(new[] { 1, 0, -1 }));
    }

    /// <param name="even">The handicap with which the player wins half of his armadas.</param>
    [TestCase(-1), TestCase(0), TestCase(4)]
    public void Every_player_usually_beats_the_first_and_seldom_the_last(float even)
    {
        const int armadas = 300;
        var luck = new Random(1);
        // The tolerance is 15 of 300 armadas, so the handicap has to approach its level quickly,
        // even from far away.
        Assert.That(Enumerable.Range(0, 3).Select(Won), Is.EqualTo(new[] { 0.75f, 0.5f, 0.33f }).Within(0.05f));

        float Won(int place)
        {
            var (handicap, won) = (new LocalData().armadaHandicaps[place], 0f);
            for (var armada = 0; armada < armadas; armada++)
            {
                // The chance is one half at even and grows with the handicap: half a step above
                // gives 1 / (1 + e^-1), about 0.73.
                var isWon = luck.NextSingle() < 1 / (1 + MathF.Exp(2 * (even - handicap)));
                if (isWon) won++;
                handicap = EqualFleet.HandicapAfter(handicap, place, isWon);
            }
            return won / armadas;
        }
    }
}
