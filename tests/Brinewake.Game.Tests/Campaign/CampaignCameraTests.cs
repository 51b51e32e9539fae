/*
 * Tests the camera of the campaign map on a fresh copy of the region scene: zoom limits, flights,
 * the border of the region, pulling the sea and the callback of a flight. A test sets zoom and
 * position, lets simulated time pass and then compares where the camera stands or which point of
 * the sea it shows. Edge turns a place in the picture into a point on the sea, so the border and
 * the pulling are judged by what a player would see.
 */
namespace Brinewake.Game.Tests.Campaign;

public class CampaignCameraTests : GameTest
{
    CampaignView view = null!;

    CampaignCameraController Camera => view.CampaignCameraController;

    [SetUp]
    public void OpenSea() => view = World.Templates.Copy("scenes/campaign_region_generic_Scene", World.Root).Get<CampaignView>()!;

    /// <summary>The point on the sea that appears in the middle of an edge of the picture.</summary>
    Vector3 Edge(float x, float y)
    {
        // The sea is the plane y = 0. From height 10 with along.Y = -0.5 the factor is -20, so the
        // point lies 20 lengths along the ray. A ray parallel to the sea would have no such point.
        var (from, along) = view.RegionViewCamera.Ray(view.RegionViewCamera.Screen * new Vector2(x, y));
        return from - along * (from.Y / along.Y);
    }

    [TestCase(20, 14), TestCase(-3, 0), TestCase(5, 5)]
    public void Zoom_keeps_its_limits(float wanted, float reached)
    {
        Camera.SetZoomValue(wanted, instantly: false);
        Game.Seconds(2);
        Assert.That(Camera.CurrentZoom, Is.EqualTo(reached).Within(0.01f));
    }

    [Test]
    public void A_flight_to_a_stage_ends_where_a_return_to_it_begins()
    {
        var stage = new Vector3(-12, 0, -4);
        Look(stage, zoom: 4.5f, instantly: true);
        var returned = Camera.Object.WorldPosition;
        // The camera has to be elsewhere before the flight, or the flight would have nothing to do
        // and the comparison would prove nothing.
        Look(Vector3.Zero, zoom: 0, instantly: true);
        Look(stage, zoom: 4.5f, instantly: false);
        Game.Seconds(2);
        Assert.That(Vector3.Distance(Camera.Object.WorldPosition, returned), Is.LessThan(0.05f));
    }

    void Look(Vector3 position, float zoom, bool instantly)
    {
        Camera.SetZoomValue(zoom, instantly);
        Camera.SetMovePosition(position, instantly);
    }

    [Test]
    public void Nothing_beyond_the_region_is_ever_seen()
    {
        Camera.SetZoomValue(8, instantly: true);
        Camera.SetMovePosition(new(100, 0, 100), instantly: true);
        // The limits are two-dimensional: positionMax.Y is compared with the world's Z.
        Assert.That((Edge(1, 0.5f).X, Edge(0.5f, 1).Z), Is.EqualTo((Camera.positionMax.X, Camera.positionMax.Y)).Within(0.1f));
        Camera.SetZoomValue(0, instantly: false);
        Game.Seconds(2);
        Assert.That(Edge(1, 0.5f).X, Is.LessThan(Camera.positionMax.X + 0.5f), "also when the view becomes wider");
    }

    [TestCase(30, false), TestCase(120, false), TestCase(30, true)]
    public void The_sea_stays_under_the_hand_that_pulls_it(int framesPerSecond, bool isQuick)
    {
        Camera.SetZoomValue(8, instantly: true);
        Camera.SetManualControl(true);
        var screen = World.Ui.Screen;
        var held = Edge(0.5f, 0.5f);
        Camera.Grasp(screen * 0.5f);
        Camera.Pull(screen * new Vector2(0.46f, 0.5f));
        // Letting go before a single frame has passed must not cut the movement short.
        if (isQuick) Camera.LetGo();
        // This is one second at either frame rate, so both must bring the held point to the same
        // place.
        Game.Frames(framesPerSecond, 1f / framesPerSecond);
        Assert.That(Vector3.Distance(Edge(0.46f, 0.5f), held), Is.LessThan(0.05f));
    }

    [TestCase(-1, 0), TestCase(0.5f, 0.5f), TestCase(5, 2)]
    public void Whoever_waits_for_a_flight_is_told_in_time(float asked, float told)
    {
        var flight = World.Root.Find<CampaignRegionCameraController>()!;
        Camera.Enabled = false;
        // Stays at -1 if the callback never runs, which matches none of the expected times.
        var at = -1.0;
        var start = World.Time;
        // The flight lasts 2 seconds. A wait of -1 is told at once, 0.5 after half a second, and 5
        // is cut to the 2 seconds of the flight.
        flight.SmoothTransaction(() => at = World.Time - start, new(1, 2, 3), Quaternion.Identity, 2, asked);
        Game.Seconds(2.2);
        Assert.That((at, flight.viewCamera.Object.WorldPosition.X), Is.EqualTo((told, 1)).Within(0.05));
    }
}
