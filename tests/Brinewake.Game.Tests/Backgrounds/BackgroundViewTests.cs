/*
 * Opens lobby scenes from their templates and checks what the player sees through camera and
 * light. Open copies a scene under the world's root, finds its view and calls Init, and each test
 * then drives the view directly or through LobbyEventManager.
 */
namespace Brinewake.Game.Tests.Backgrounds;

/// <summary>The 3D scenes behind the lobby's screens.</summary>
public class BackgroundViewTests : GameTest
{
    T Open<T>(string place) where T : AbstractBackground
    {
        var view = World.Templates.Copy($"scenes/{place}_Scene", World.Root).Find<T>()!;
        view.Init();
        return view;
    }

    [TestCase(1, 2)]
    [TestCase(-1, 1)]
    public void The_camera_swings_to_the_opponent_at_its_side_and_back(int direction, int opponent)
    {
        var view = Open<FindEnemyView>("find_enemy");
        view.CameraSetup();
        // Setting up twice must not disturb the swings that follow.
        view.CameraSetup();
        // The spot on the screen where the middle container lies now; after a swing the opponent's
        // container must lie there, and after the way back the middle one again.
        var middle = view.cameraMain.ToScreen(view.enemyContainers[0].WorldPosition);
        Swing(direction);
        Assert.That(Vector3.Distance(view.cameraMain.ToScreen(view.enemyContainers[opponent].WorldPosition), middle), Is.LessThan(1));
        Swing(-direction);
        Assert.That(Vector3.Distance(view.cameraMain.ToScreen(view.enemyContainers[0].WorldPosition), middle), Is.LessThan(1));

        void Swing(int way)
        {
            view.StartCameraRotate(way, firstRotateAnimation: false);
            // A tenth of a second more than the rotation takes, so that it has surely ended.
            Game.Seconds(view.rotateTime + 0.1);
            Assert.That(view.CameraRotating, Is.False);
        }
    }

    /// <summary>The camera turns where the player's ship lies in other scenes, so a gull above her would be as large as the opponent.</summary>
    [Test]
    public void Nothing_hangs_in_front_of_the_search_for_opponents()
    {
        const float Near = 30;
        var view = Open<FindEnemyView>("find_enemy");
        var around = view.Object.FindAll<Model>().Where(model => model.Mesh!.Value.Name.StartsWith("islands/"));
        // A condition on all members also holds for an empty list, so Not.Empty guards against a
        // changed mesh folder that would match nothing.
        Assert.That(around.Select(model => Vector3.Distance(model.Object.WorldPosition, view.cameraMain.Object.WorldPosition)),
            Is.Not.Empty.And.All.GreaterThan(Near));
    }

    [Test]
    public void The_deck_is_lit_again_once_no_layer_is_filled()
    {
        Add<LobbyEventManager>();
        var view = Open<EquipmentView>("equipment");
        var bright = view.environmentLight.Intensity;
        // Going from layer 0 to 1 must not dim the light again, and -1, no layer, restores the
        // brightness read before.
        foreach (var (layer, expected) in new[] { (0, view.equipFadeIntensity), (1, view.equipFadeIntensity), (-1, bright) })
        {
            LobbyEventManager.SendEvent(LobbyEvents.EquipLayerChanged, layer);
            Assert.That(view.environmentLight.Intensity, Is.EqualTo(expected));
        }
    }
}
