/*
 * Checks when a Bubble opens and closes. Build puts a closed bubble and two buttons on the screen,
 * and both buttons toggle the same bubble, passing their own object. Use plays a whole click with
 * the pointer and lets time pass before a test looks at the result.
 */
namespace Brinewake.Game.Tests.Hints;

public class BubbleTests : GameTest
{
    Bubble bubble = null!;
    Button first = null!, second = null!;

    [SetUp]
    public void Build()
    {
        // The three elements are 200 wide and stand at least 300 apart, so a click meant for one
        // cannot land on another.
        bubble = Place("Bubble", 100).Add<Bubble>();
        bubble.Object.Add<Group>();
        bubble.Object.Active = false;
        (first, second) = (AddOpener("First", 400), AddOpener("Second", 800));
    }

    SceneObject Place(string name, float x)
    {
        // The type needs its full name because this method, also called Place, hides it.
        var rect = new SceneObject(World, name, Game.Screen).AddRect();
        (rect.Place, rect.Offset, rect.Width, rect.Height) = (Brinewake.Engine.Interface.Place.Parse("left bottom", null), new(x, 400), 200, 100);
        return rect.Object;
    }

    Button AddOpener(string name, float x)
    {
        var button = Place(name, x).Add<Button>();
        button.Clicked += () => bubble.Toggle(button.Object);
        return button;
    }

    /// <summary>
    /// The frames pass while the button is held, so 0 puts press and release into the same frame.
    /// </summary>
    void Use(Vector2 at, int frames = 4)
    {
        World.Ui.Move(at);
        World.Ui.Press();
        Game.Frames(frames);
        World.Ui.Release();
        Game.Seconds(0.3);
    }

    [Test]
    public void A_second_click_closes_it_and_one_on_another_element_does_not([Values(0, 4, 20)] int frames)
    {
        // The second opener is clicked while the first one's bubble is still open: it must stay
        // open, and only a repeated click on that same opener closes it.
        foreach (var (button, isOpen) in new[] { (first, true), (first, false), (first, true), (second, true), (second, false) })
        {
            Use(Headless.PointOf(button.Object), frames);
            Assert.That(bubble.Object.Active, Is.EqualTo(isOpen));
        }
    }

    [Test]
    public void A_press_inside_leaves_it_open_and_one_elsewhere_closes_it()
    {
        Use(Headless.PointOf(first.Object));
        bubble.Rect.Catch = true;
        Use(Headless.PointOf(bubble.Object));
        Assert.That(bubble.Object.Active);
        Use(new(5, 5));
        Assert.That(bubble.Object.Active, Is.False);
    }

    [Test]
    public void By_keys_it_closes_the_second_time_or_when_the_player_goes_on()
    {
        World.Ui.SetFocus(first);
        // Enter clicks the focused button. Tab moves the focus on, and that alone must close the
        // bubble.
        foreach (var (key, isOpen) in new[] { (Key.Enter, true), (Key.Enter, false), (Key.Enter, true), (Key.Tab, false) })
        {
            World.Ui.Type(key);
            Game.Seconds(0.3);
            Assert.That(bubble.Object.Active, Is.EqualTo(isOpen));
        }
    }

    [Test]
    public void It_does_not_return_with_its_screen()
    {
        Use(Headless.PointOf(first.Object));
        // The bubble is a child of the screen, so it would show again with it if its own Active
        // were still set.
        Game.Screen.Active = false;
        Game.Screen.Active = true;
        Assert.That(bubble.Object.Active, Is.False);
    }
}
