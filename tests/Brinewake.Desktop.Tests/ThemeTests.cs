/*
 * Uses the widgets of a sample interface through clicks and keys, on an Easel of 1920 by 1080
 * without a real window. Begin copies the sample and runs one frame before a test looks at it;
 * after a change, another frame lets the layout follow. Y grows upwards here, so the top of a
 * widget has the larger value.
 */
namespace Brinewake.Desktop.Tests;

/// <summary>The widgets of the theme as a player uses them.</summary>
public class ThemeTests
{
    Easel easel = null!;
    Headless Game => easel.Game;

    [SetUp]
    public void Begin()
    {
        easel = new Easel(1920, 1080);
        Game.World.Templates.Copy("samples/components_interface", Game.Screen);
        Game.Frames(1);
    }
    [TearDown] public void End() => easel.Dispose();

    [Test]
    public void A_choice_opens_where_there_is_room_and_closes_with_a_press_elsewhere()
    {
        var choice = Game.Find<Dropdown>("choice");
        choice.Fill(["one", "two", "three"], 1);
        Game.Click("choice");
        Assert.That(choice.List.Rect.Corners.TopLeft.Y, Is.LessThan(choice.Rect.Corners.BottomLeft.Y), "below");
        Game.Click("switchOn");
        Assert.That(choice.IsOpen, Is.False);
        // Moved down by 1000, the choice has no room for its list below.
        choice.Rect.Offset = new(choice.Rect.Offset.X, -1000);
        Game.Click("choice");
        Assert.That(choice.List.Rect.Corners.BottomLeft.Y, Is.GreaterThan(choice.Rect.Corners.TopLeft.Y), "above, at the foot of the screen");
        Game.Click("three");
        Assert.That((choice.IsOpen, choice.Value, choice.Caption.Value), Is.EqualTo((false, 2, "three")));
    }

    [Test]
    public void A_choice_among_many_stays_on_the_screen_and_shows_the_current_one()
    {
        var choice = Game.Find<Dropdown>("choice");
        // Values count from 0, so the current value 20 is "option 21". That entry is clicked
        // without scrolling first.
        choice.Fill(Enumerable.Range(1, 30).Select(number => "option " + number), 20);
        Game.Click("choice");
        var list = choice.List.Rect.Corners;
        Assert.That(new[] { list.BottomLeft.Y, list.TopLeft.Y }, Has.All.InRange(0f, 1080f));
        Game.Click("option 21");
    }

    [Test]
    public void A_long_label_stays_inside_its_button()
    {
        var save = Game.Screen.FindAll<Text>().First(text => text.Capitals && text.Object.Parent!.Get<Button>() != null);
        save.Value = "An unusually long translation";
        Game.Frames(1);
        Assert.That(save.Rect.Size.X, Is.LessThanOrEqualTo(save.Object.Parent!.Rect!.Size.X - 47.9f));
        // The text shrinks to its smallest size, and even then it must leave the margin of the
        // button free.
        Assert.That(save.FittedSize, Is.EqualTo(save.MinSize));
    }

    [Test]
    public void The_keyboard_alone_reaches_everything_of_the_top_window()
    {
        Game.Screen.DestroyChildren();
        var under = Game.World.Templates.Copy("samples/home_interface", Game.Screen);
        var window = easel.Box("window", 600, 200, 700, 600);
        window.Rect!.Catch = true;
        var (left, right, save) = (Button(window, 40, 100, 0), Button(window, 360, 100, 0), Button(window, 360, 400, 1));
        var clicked = new List<Button>();
        foreach (var button in under.FindAll<Button>().Concat([left, right, save])) button.Clicked += () => clicked.Add(button);

        Type(Key.Enter);
        // The window covers only part of the screen, so Enter still reaches the interface under
        // it, where a button with Main 2 outranks the window's own with 1.
        Assert.That(clicked.Single().Main, Is.EqualTo(2), "the golden button counts more than the green one");
        clicked.Clear();
        // Now the window fills the screen and keeps the keys to itself, so Enter presses the best
        // of its own three buttons.
        window.AddRect().Place = Place.Fill;
        (window.Rect.Width, window.Rect.Height, window.Rect.Offset) = (1920, 1080, default);
        Type(Key.Enter);
        Assert.That(clicked, Is.EqualTo(new[] { save }));
        Type(Key.Up);
        Type(Key.Up);
        // The right button lies straight above save, and the left one beside it.
        Assert.That(Game.World.Ui.Focus, Is.EqualTo(right));
        Type(Key.Left);
        Type(Key.Space);
        Assert.That(clicked, Is.EqualTo(new[] { save, left }));
        // Three steps through three buttons end at the one where they began.
        for (var i = 0; i < 3; i++) Type(Key.Tab);
        Assert.That((Game.World.Ui.Focus, Game.World.Ui.KeyboardInUse), Is.EqualTo(((IFocus)left, true)), "round the window, never below it");
    }

    Button Button(SceneObject parent, float x, float y, int main)
    {
        var button = easel.Box("button.primary", x, y, 240, 72, parent).Add<Button>();
        button.Main = main;
        return button;
    }

    /// <summary>
    /// The frame lets the interface handle each key before the next.
    /// </summary>
    void Type(Key key)
    {
        Game.World.Ui.Type(key);
        Game.Frames(1);
    }
}
