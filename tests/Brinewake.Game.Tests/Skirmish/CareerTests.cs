/*
 * Plays long rows of battles with Fight from the base class and checks where they lead. One test
 * follows rating, league and the purchase of a ship, the other the chests won against the
 * predefined opponents.
 */
namespace Brinewake.Game.Tests.Skirmish;

/// <summary>A player's first weeks with the real tables. No request may be refused, since this would restart the game.</summary>
public class CareerTests : CareerTest
{
    [Test]
    public void He_fights_his_way_up_and_buys_ships()
    {
        var (profile, ratings) = (UserProfile.Instance, new List<int>());
        for (var battle = 0; battle < 60; battle++)
        {
            // Three victories are followed by one defeat, so the rating must rise in spite of
            // regular losses.
            Fight(battle % 4 != 3);
            ratings.Add(profile.skirmishRating);
        }
        Assert.Multiple(() =>
        {
            Assert.That(profile.IsPredefinedEnemiesCompleted());
            Assert.That(profile.skirmishRating, Is.GreaterThan(ratings[30]));
            Assert.That(ServerConnection.Instance.simulator.userData.leagueData, Is.Not.Null);
        });
        // Takes the last ship in table order that the level allows, costs no gems to unlock and
        // can be paid for.
        var ship = ShipTemplateList.Iterator
            .Last(ship => ship.IsAvailableForUser(profile.level) && ship.costUnlockHard == 0 && ship.costPurchaseSoft <= profile.softCash);
        // The client pays before the request is sent.
        UserProfile.ChargeSoftCash(ship.costPurchaseSoft, "");
        ServerConnection.BuyShip(ship.id, 0, null);
        Settle();
        Assert.That((profile.GetCurrentShip()!.templateId, profile.GetCurrentShip()!.IsReadyForBattle()), Is.EqualTo((ship.id, true)));
    }

    [Test]
    public void Every_third_victory_in_home_waters_brings_the_chest_that_was_shown()
    {
        for (var victory = 1; !UserProfile.Instance.IsPredefinedEnemiesCompleted(); victory++)
        {
            Fight(true);
            Assert.That(UserProfile.additionalRewards!.Exists(box => box.lootboxTemplateId is SkirmishChests.WinsBox or SkirmishChests.HomeBox), Is.EqualTo(victory % 3 == 0),
                $"after victory {victory}");
        }
    }
}
