/*
 * Drives the mouse through World.Ui and reads what the input managers make of it after the next
 * frames. Press and Release wrap the moves and frames of a click. The later tests count global
 * events, to show that each change is told once.
 */
namespace Brinewake.Game.Tests.Pointers;

public class PointerTests : GameTest
{
    PointerState Mouse => InputManager.Pointer(0);

    [SetUp] public void Wake() => _ = InputManager.Instance;

    /// <summary>
    /// x is a share of the screen width, so 0.5 is the middle.
    /// </summary>
    void Press(float x)
    {
        World.Ui.Move(new(x * World.Ui.Screen.X, 100));
        World.Ui.Press();
        Game.Frames(1);
    }

    /// <summary>
    /// The frame between move and release lets the pointer be seen at its new place while still
    /// held.
    /// </summary>
    void Release(float x)
    {
        World.Ui.Move(new(x * World.Ui.Screen.X, 100));
        Game.Frames(1);
        World.Ui.Release();
        Game.Frames(1);
    }

    /// <summary>
    /// On a screen 1920 wide, 0.51 is 19.2 from the press and still a click, while 0.53 is 57.6
    /// away and is not.
    /// </summary>
    [TestCase(0.51f, true), TestCase(0.53f, false)]
    public void A_press_is_a_click_unless_the_pointer_leaves_the_dead_zone(float to, bool clicked)
    {
        Press(0.5f);
        Assert.That((Mouse.down, Mouse.downed, Mouse.onGui), Is.EqualTo((true, false, false)));
        Release(to);
        Assert.That((Mouse.up, Mouse.click), Is.EqualTo((true, clicked)));
        Game.Frames(1);
        Assert.That((Mouse.up, Mouse.click, Mouse.downed), Is.EqualTo((false, false, false)));
    }

    /// <summary>
    /// The wait is 0.45 s for 0.5 and 0.75 s for 0.8, plus the frames the helpers run. A second
    /// press at 0.56 lands 115.2 away.
    /// </summary>
    [TestCase(0.5, 0.5f, true)]
    [TestCase(0.8, 0.5f, false, Description = "too late")]
    [TestCase(0.5, 0.56f, false, Description = "too far away")]
    public void Two_presses_at_one_place_are_a_double_tap(double after, float at, bool isDouble)
    {
        Press(0.5f);
        Release(0.5f);
        Game.Seconds(after - 0.05);
        Press(at);
        Assert.That(InputManager.Instance.DoubleclickTap, Is.EqualTo(isDouble));
    }

    [Test]
    public void The_wheel_zooms_where_no_list_takes_it()
    {
        World.Ui.Wheel(0.1f);
        Game.Frames(1);
        Assert.That(InputManager.ZoomChange, Is.EqualTo(1).Within(1e-5));
        // The change lasts one frame and falls back to zero without new wheel input.
        Game.Frames(1);
        Assert.That(InputManager.ZoomChange, Is.Zero);
    }

    [Test]
    public void The_back_key_counts_only_while_connected()
    {
        var backs = 0;
        GlobalEventManager.Subscribe(GlobalEvents.AndroidBackButtonPressed, () => backs++);
        World.Ui.Type(Key.Escape);
        Game.Frames(1);
        Assert.That(backs, Is.Zero);
        ServerConnection.Instance.Init();
        World.Ui.Type(Key.Escape);
        Game.Frames(1);
        // One, not two: the press made before Init is lost, not kept for later.
        Assert.That(backs, Is.EqualTo(1));
    }

    [Test]
    public void A_new_window_size_is_told_once()
    {
        var told = 0;
        GlobalEventManager.Subscribe(GlobalEvents.ScreenAspectChanged, () => told++);
        World.Ui.Screen = new(1600, 1200);
        Game.Frames(3);
        Assert.That(told, Is.EqualTo(1));
    }

    [Test]
    public void The_safe_area_is_told_once_and_after_each_change()
    {
        var told = 0;
        GlobalEventManager.Subscribe(GlobalEvents.AfterSafeAreaChanged, () => told++);
        Assert.That(SafeAreaManager.Instance.safeArea, Is.EqualTo(new Vector4(0, 0, 1920, 1080)));
        Game.Seconds(2);
        Assert.That(told, Is.EqualTo(1));
        World.Ui.Screen = new(1600, 1200);
        Game.Seconds(2);
        // Z carries the width, so it follows the new 1600.
        Assert.That((told, SafeAreaManager.Instance.safeArea.Z), Is.EqualTo((2, 1600)));
    }
}
