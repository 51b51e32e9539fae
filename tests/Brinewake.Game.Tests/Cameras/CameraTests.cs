/*
 * Checks how CameraManualControl sizes, drags and zooms the view of a ship. Ship copies the small
 * template below and, if a frame is given, passes a centred zone of that size to Init. Drag and
 * Wheel then play the pointer's input frame by frame, and Ahead tells where the ship's centre
 * appears on screen.
 */
namespace Brinewake.Game.Tests.Cameras;

public class CameraTests : GameTest
{
    static readonly Content View = Written(("ship_view", """
        <Object is="CameraManualControl OrthoCameraAspectRatio" orthoCameraSize="view" id="view" cam="camera">
          <Camera id="camera" />
          <Surface camera="camera" at="-4 -2 10" width="8" height="4"><Box id="moveRect" /></Surface>
        </Object>
        """));

    protected override Content Templates => View;

    /// <summary>
    /// The view is 5 units high to each side for 16:9 and wider windows. At 4:3 the height grows to
    /// keep the width: 5 × (16/9) / (4/3) = 6.667.
    /// </summary>
    [TestCase(1920, 1080, 5)]
    [TestCase(2560, 1080, 5)]
    [TestCase(1600, 1200, 6.667f)]
    public void A_narrow_window_shows_the_same_width(int width, int height, float size)
    {
        World.Ui.Screen = new(width, height);
        Assert.That(Ship(null).Camera.ViewHeight / 2, Is.EqualTo(size).Within(0.001));
    }

    [Test]
    public void A_ship_that_fits_its_frame_stays_in_the_middle()
    {
        // At 108 pixels per unit the ship measures 864 by 432 and fits the frame, so dragging has
        // no effect. After the zoom to size 4 she measures 1080 by 540 and still fits, so she
        // stays centred although the pointer is elsewhere.
        var control = Ship(new(1200, 800));
        Drag(new(200, 100));
        Assert.That(control.Camera.Object.Position, Is.EqualTo(Vector3.Zero));
        Wheel(new(300, 300), 1);
        Assert.That((control.orthoCameraSize.CurrentSize, Ahead(control)), Is.EqualTo((4f, new Vector2(960, 540))));
    }

    [Test]
    public void A_larger_ship_moves_until_its_edge_meets_the_frame()
    {
        var told = "";
        GlobalEventManager.Subscribe(GlobalEvents.CameraDragStarted, () => told += "dragged ");
        GlobalEventManager.Subscribe(GlobalEvents.CameraDragEnded, () => told += "released");
        var control = Ship(new(400, 200));
        Drag(new(100, 0));
        Assert.That(told, Is.EqualTo("dragged released"), "hands and arrows fade meanwhile");
        Assert.That(Ahead(control).X, Is.EqualTo(1060).Within(0.1));
        Drag(new(900, 0));
        // The ship is 864 pixels wide in a frame of 400, so she can move (864 - 400) / 2 = 232
        // pixels before her edge meets the frame's. The drag of 900 stops there, at 1192.
        Assert.That(Ahead(control).X, Is.EqualTo(960 + (864 - 400) / 2).Within(0.1));
        control.ResetPosition();
        Assert.That(Ahead(control).X, Is.EqualTo(960).Within(0.1));
    }

    [Test]
    public void Without_a_frame_the_point_under_the_wheel_stays()
    {
        var control = Ship(null);
        // The world point is noted before the zoom. Afterwards the same pixel must still lead to
        // it.
        var point = control.Camera.Ray(new(300, 300)).From;
        Wheel(new(300, 300), 0.5f);
        Assert.That(control.orthoCameraSize.CurrentSize, Is.EqualTo(4.5f));
        Assert.That(Vector3.Distance(control.Camera.Ray(new(300, 300)).From, point), Is.LessThan(0.001));
    }

    /// <summary>8 by 4 units in the middle of a view that is 10 units high, which makes 108 pixels per unit.</summary>
    CameraManualControl Ship(Vector2? frame)
    {
        // Without a frame Init is not called, which leaves the control without limits. The frame
        // that passes at the end lets it set up its view before a test reads it.
        var control = World.Templates.Copy<CameraManualControl>("ship_view", World.Root);
        if (frame is { } size)
        {
            var zone = new SceneObject(World, "Zone", Game.Screen).AddRect();
            (zone.Width, zone.Height, zone.Place) = (size.X, size.Y, new Place(new(0.5f), new(0.5f)));
            control.Init(zone);
        }
        Game.Frames(1);
        return control;
    }

    /// <summary>Where the centre of the ship appears.</summary>
    static Vector2 Ahead(CameraManualControl control) => Headless.PointOf(control.moveRect.Object);

    /// <summary>
    /// Each step gets its own frame, so the control sees press, movement and release one after
    /// another. The pointer starts from the middle of the screen each time, wherever the ship has
    /// been moved.
    /// </summary>
    void Drag(Vector2 way)
    {
        World.Ui.Move(World.Ui.Screen / 2);
        World.Ui.Press();
        Game.Frames(1);
        World.Ui.Move(World.Ui.Screen / 2 + way);
        Game.Frames(1);
        World.Ui.Release();
        Game.Frames(1);
    }

    void Wheel(Vector2 at, float turn)
    {
        World.Ui.Move(at);
        World.Ui.Wheel(turn);
        Game.Frames(1);
    }
}
