/*
 * Opens the briefing against a predefined opponent and checks the picture as well as the fight
 * that follows. The corners of both decks are projected through the briefing camera, and the name
 * on the screen is compared with the enemy profile handed to the battle.
 */
namespace Brinewake.Game.Tests.Briefing;

public class BriefingTests : FleetScreensTest
{
    protected override int FirstWins => 0;

    [Test]
    public void The_player_sees_both_ships_and_fights_the_opponent_shown()
    {
        var screen = Open<BriefingScreen>(() => Lobby.OpenFindEnemy(), LobbyScreen.Briefing);
        Game.Seconds(1.5);
        var ships = World.Root.FindAll<ShipObject>().Where(ship => ship.Object.InUse).ToArray();
        var camera = World.Root.Find<BriefingView>()!.OrtoCamera;
        foreach (var ship in ships)
            foreach (var corner in ship.EquipmentGrid.GetWorldCorners())
            {
                var seen = camera.ToScreen(corner);
                // The player's deck must lie in the left half of the screen and the enemy's in the
                // right.
                Assert.That(seen.X, ship.Ship.IsEnemy ? Is.InRange(camera.Screen.X / 2, camera.Screen.X) : Is.InRange(0, camera.Screen.X / 2));
                Assert.That(seen.Y, Is.InRange(0, camera.Screen.Y));
            }
        // Exactly one ship of each side is required, which also keeps the loop above from passing
        // with no ships.
        Assert.That(ships.Select(ship => ship.Ship.IsEnemy), Is.EquivalentTo(new[] { false, true }));

        // Read before the click, because the fight leaves this screen.
        var opponent = screen.enemyInfoContainer.Object.Get<PlayerInfo>()!.nameText.Value;
        Click("fightButtonContainer");
        Until(() => UserProfile.battleParameters != null);
        Assert.That((UserProfile.battleParameters!.enemyProfile!.name, UserProfile.lastSkirmishEnemyPredefined), Is.EqualTo((opponent, true)));
    }

}
