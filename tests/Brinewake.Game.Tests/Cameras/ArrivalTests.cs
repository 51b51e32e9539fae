/*
 * Opens the deck and then goes back home, and checks that the camera is still moving once each
 * screen change is over. AssertMovesIn compares a reading after two frames with one a second
 * later.
 */
namespace Brinewake.Game.Tests.Cameras;

public class ArrivalTests : FleetScreensTest
{
    [Test]
    public void The_camera_moves_in_when_home_or_the_deck_opens()
    {
        Lobby.OpenEquipmentScreen();
        Until(() => Lobby is { CurrentScreen: LobbyScreen.Equipment, ScreenChanging: false });
        AssertMovesIn(World.Root.Find<EquipmentView>()!.GetCamera, camera => camera.ViewHeight);
        Lobby.OpenPreviousScreen();
        Until(() => Lobby is { CurrentScreen: LobbyScreen.Home, ScreenChanging: false });
        AssertMovesIn(World.Root.Find<HomeView>()!.cam, camera => camera.ViewAngle);
    }

    void AssertMovesIn(Camera camera, Func<Camera, float> zoom)
    {
        Game.Frames(2);
        var before = zoom(camera);
        Game.Seconds(1);
        // The earlier value must be the smaller one: 8 followed by 10 gives 0.8 and passes, while
        // a camera at rest gives 1 and fails.
        Assert.That(before / zoom(camera), Is.InRange(0.75f, 0.95f));
    }
}
