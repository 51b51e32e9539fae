/*
 * Checks which opponents the player meets at a rating of 5000, and how the handicap follows his
 * defeats. Sail gives the server's profile a ship, a rating and a deck and hands it on to the
 * client, after which Prepare fetches one opponent. Tests compare the ships, item levels or crews
 * of opponents fetched before and after a change. The share of victories is worked out without any
 * opponent, by feeding drawn results to LastLeagueOpponent.HandicapAfter.
 */
using Brinewake.Program.Rivals;

namespace Brinewake.Game.Tests.Skirmish;

/// <summary>In the last league every player meets his match, whatever he sails.</summary>
public class LastLeagueTests : CareerTest
{
    /// <summary>
    /// The server's side of the player. Changes made here reach UserProfile through the conversion
    /// at the end of Sail.
    /// </summary>
    static ServerProfileData Player => ServerConnection.Instance.simulator.userData.profile;

    static void Sail(string ship, int rating, string cannon = "weapon_long_cannon", string sailor = "crew_master_gunner")
    {
        // The new ship takes the place of the active one under the same key, so the equipment
        // under that key has to be replaced as well.
        Player.GetShip(Player.activeShip)!.templateId = ship;
        (Player.skirmishRating, Player.skirmishPredefinedEnemiesCompleted) = (rating, 99);
        Player.equipmentMap[Player.activeShip!] =
            new LastLeagueDeck { parts = [$"{cannon}+{sailor}"] }.On(ShipTemplateList.Get(ship), [], "captain_default").equipmentMap;
        // Empty places in the slots are null and are dropped by OfType. An item used twice is
        // simply set to level 8 twice.
        foreach (var item in Player.equipmentMap[Player.activeShip!].SelectMany(slot => slot.itemsTemplateId!).OfType<string>())
            Player.itemUpgrades[item] = new() { level = 8 };
        UserProfile.SetProfile(ServerDataConverter.ConvertUserProfile(Player));
    }

    ProfileData Prepare()
    {
        // The opponent arrives through the callback, so Settle has to run before it can be
        // returned.
        ProfileData? found = null;
        ServerConnection.PrepareSkirmishBattle(0, false, (enemy, _) => found = enemy);
        Settle();
        return found!;
    }

    [TestCase("ship_lineship_aurora"), TestCase("ship_brig_hornet")]
    public void Opponents_sail_the_same_kind_of_ship_and_are_easier_after_defeats(string ship)
    {
        Sail(ship, 5000);
        var before = Prepare();
        for (var defeat = 0; defeat < 4; defeat++) UserProfile.CountSkirmish(false);
        // Loads the local data again, so the defeats must still count afterwards.
        UserProfile.LoadLocalData();
        var after = Prepare();
        Assert.That((before.GetCurrentShip()!.templateId, after.GetCurrentShip()!.templateId), Is.EqualTo((ship, ship)));
        // Stricter than comparing averages: if the weakest item before was at level 7, none may be
        // above 6 afterwards.
        Assert.That(before.itemUpgrades.Values.Min(item => item.level), Is.GreaterThan(after.itemUpgrades.Values.Max(item => item.level)));
    }

    [Test]
    public void Common_sailors_do_not_meet_the_equals_of_masters()
    {
        Sail("ship_brig_hornet", 5000);
        var masters = Prepare();
        // Ship and rating stay the same, so only the deck can make the difference.
        Sail("ship_brig_hornet", 5000, "weapon_twin_cannon", "crew_sharpshooter");
        Assert.That(Prepare().itemUpgrades.Values.Max(item => item.level), Is.LessThan(masters.itemUpgrades.Values.Min(item => item.level)));
    }

    [Test]
    public void Captains_lead_only_crews_whom_they_can_help()
    {
        Sail("ship_brig_hornet", 5000);
        // Opponents can differ from one call to the next, so a single one would prove little.
        for (var opponent = 0; opponent < 40; opponent++)
        {
            var enemy = Prepare();
            var captain = enemy.captains.Single(captain => captain.templateId == enemy.GetCurrentShip()!.captain);
            Assert.That(CaptainTemplateList.Get(captain.templateId).Suits(enemy.itemUpgrades.Keys, captain.upgradeLevel), captain.templateId);
        }
    }

    [Test]
    public void Even_the_smallest_ship_finds_a_weaker_opponent()
    {
        Sail("ship_sloop_wren", 5000);
        // Counts the slots whose first item is filled, which gives the size of one opponent's
        // crew.
        int Crew() => Prepare().GetCurrentShip()!.slots.Cast<IShipSlot>().Count(slot => !string.IsNullOrEmpty(slot.Item(0)));
        // Adds up twelve crews, so that a single large or small one does not decide the
        // comparison.
        var before = Enumerable.Range(0, 12).Sum(_ => Crew());
        for (var defeat = 0; defeat < 8; defeat++) UserProfile.CountSkirmish(false);
        Assert.That(Enumerable.Range(0, 12).Sum(_ => Crew()), Is.LessThan(before));
    }

    [Test]
    public void Below_it_nothing_changes()
    {
        Sail("ship_brig_hornet", 3499);
        UserProfile.CountSkirmish(false);
        // The defeat must leave the handicap at the value that fresh local data has.
        Assert.That((LastLeagueOpponent.IsMetAt(3499), UserProfile.Handicap), Is.EqualTo((false, new LocalData().handicap)));
    }

    /// <summary>Captains whom players find hard are met at higher ratings, but not here.</summary>
    [Test]
    public void Captains_of_the_other_leagues_are_not_met() =>
        Assert.That(Rival.InLeagues(Rival.Read()).Where(build => LastLeagueOpponent.IsMetAt(build.Rating)).Select(build => build.Id), Is.Empty);

    /// <param name="even">The handicap with which the player wins half of his battles.</param>
    [TestCase(-1), TestCase(2), TestCase(8)]
    public void Players_win_nearly_two_of_three_battles(float even)
    {
        // The fixed seed makes each run draw the same numbers.
        var (luck, handicap, defeats, won) = (new Random(1), new LocalData().handicap, 0, 0);
        const int battles = 2000;
        for (var battle = 0; battle < battles; battle++)
        {
            // A logistic curve: with the handicap equal to even the chance is 1 / (1 + 1) = 0.5,
            // and with a handicap 2 higher it is about 0.88.
            var isVictory = luck.NextSingle() < 1 / (1 + MathF.Exp(even - handicap));
            // Counts defeats in a row, so a victory passes zero to HandicapAfter.
            defeats = isVictory ? 0 : defeats + 1;
            if (isVictory) won++;
            handicap = LastLeagueOpponent.HandicapAfter(handicap, defeats);
        }
        // Between 1200 and 1400 victories. Without the cast the division of integers would give 0.
        Assert.That((float)won / battles, Is.InRange(0.6f, 0.7f));
    }
}
