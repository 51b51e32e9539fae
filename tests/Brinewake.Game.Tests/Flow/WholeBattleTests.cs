/*
 * Plays battles through the lobby, the fight and the results, and expects a strong ship to win
 * them all. The test gives the player a strong deck, then starts each fight where needed, waits
 * for its end and closes the results. Listeners are added anew as each battle starts: one kills a
 * sailor of the player, the other notes the outcome.
 */
namespace Brinewake.Game.Tests.Flow;

/// <summary>Each kind of battle from the lobby to its end. In armadas and raids, the winner fights on without those who have fallen.</summary>
public class WholeBattleTests : PlayedBattleTest
{
    [TestCase(BattleType.Skirmish, 1), TestCase(BattleType.ShortEvent, 1), TestCase(BattleType.Armada, 3), TestCase(BattleType.Raid, 4)]
    [TestCase(BattleType.Campaign, 1), TestCase(BattleType.Campaign, 1, 3, Description = "a fort")]
    public void A_strong_ship_beats_all_opponents(BattleType type, int opponents, int region = 0)
    {
        BecomeACaptain(type);
        Record.campaignData!.region = region;
        // Built under the id of the active ship, so Player.activeShip still points to a ship after
        // the lists are replaced.
        var strong = BuildProfiles.Create("camp_3_2_4", Player.activeShip);
        (Player.ships, Player.shipUpgrades, Player.itemUpgrades, Player.captains) =
            (strong.ships, strong.shipUpgrades, strong.itemUpgrades, strong.captains);
        var victories = new List<bool>();
        GlobalEventManager.Subscribe(GlobalEvents.BattleStarted, () =>
        {
            BattleEventManager.Subscribe(BattleEvents.BattleStarted, _ => LoseASailor());
            BattleEventManager.Subscribe(BattleEvents.BattleEnded, won => victories.Add(won is true));
        });
        for (var number = 1; number <= opponents; number++)
        {
            // After each battle of a raid, the player returns to the lobby.
            if (game.Scene == "LobbyScene") Fight(type);
            // A defeat is noted too, so it does not hold up the wait but fails the comparison of
            // the whole list at the end.
            game.Until(() => victories.Count == number, $"the end of battle {number}");
            var hull = BattleLogic.Instance.MyShip.shipObject!;
            Assert.That(hull.Object.Position.X, Is.EqualTo(hull.LeftSideOffset.X).Within(0.01f), "the ships have drifted apart");
            game.CloseResults();
        }
        Assert.That((victories, game.Scene), Is.EqualTo((Enumerable.Repeat(true, opponents), "LobbyScene")));
    }

    static void LoseASailor()
    {
        var sailor = BattleLogic.Instance.MyShip.Crew.First(sailor => !sailor.IsDestroyed);
        // Undodgeable damage of his full health makes the loss certain.
        sailor.ApplyDamage(new(sailor.TotalHp, DamageType.Bullet, undodgeable: true));
    }
}
