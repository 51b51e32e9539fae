/*
 * Draws small interfaces on an Easel and checks single pixels, to pin down how the painter shows
 * paints, fades, blurs, pointer effects and surfaces in the world. A test builds its boxes, lets
 * some frames pass with Draw and reads colours with At. Effects take time, so the number of frames
 * between two checks is part of what is tested: a few catch an effect halfway, many let it finish.
 * Other tests look at the theme and the dialog files without drawing, and the last one limits the
 * memory that a frame uses.
 */
using System.Xml.Linq;
using Brinewake.Desktop.Painting;
using SkiaSharp;

namespace Brinewake.Desktop.Tests;

public class PaintingTests
{
    const string Red = "#FF0000", Blue = "#0000FF", Green = "#00FF00";
    Easel easel = null!;

    /// <summary>
    /// NUnit uses one instance of this class for all its tests, so each test needs a fresh easel to
    /// see nothing of the others.
    /// </summary>
    [SetUp] public void Begin() => easel = new Easel();
    [TearDown] public void End() => easel.Dispose();

    [Test]
    public void Every_background_of_the_theme_can_be_drawn() => Assert.That(InterfacePainter.Faults(new Content(Folders.Content)), Is.Empty);

    /// <summary>Three to one is the least that the web's guidelines for readable texts allow. On bright backgrounds an outline helps.</summary>
    [Test]
    public void Texts_stand_out_from_each_background_of_the_theme()
    {
        var content = new Content(Folders.Content);
        var backgrounds = new Backgrounds(content);
        // A paint is listed if its text has neither an outline that sets it off nor enough
        // contrast with the worse end of its gradient. Paints without ink or with a transparent
        // top are skipped, since what lies behind them is unknown.
        Assert.That(content.Paints.Keys.Where(name => backgrounds.Find(name) is { Ink: { } ink, Top.Alpha: > 0 } background
            && (ink.Outline.Alpha == 0 || Contrast(ink.Text, ink.Outline) < 3)
            && Math.Min(Contrast(ink.Text, background.Top), Contrast(ink.Text, background.Bottom)) < 3), Is.Empty);

        // The 0.05 keeps the ratio finite for black: white on black gives 1.05 / 0.05 = 21. The
        // order of the two colours does not matter.
        static double Contrast(SKColor one, SKColor other) =>
            (Math.Max(Light(one), Light(other)) + 0.05) / (Math.Min(Light(one), Light(other)) + 0.05);
        static double Light(SKColor colour) => 0.2126 * Linear(colour.Red) + 0.7152 * Linear(colour.Green) + 0.0722 * Linear(colour.Blue);
        // A plain power of 2.2 comes close to the sRGB curve, which is enough for a limit of 3.
        static double Linear(byte part) => Math.Pow(part / 255.0, 2.2);
    }

    /// <summary>
    /// The place is line and column in the file written below. Its third line has two blanks and
    /// then "&lt;paint name='broken' ", so the first tested attribute starts in column 24. A paint
    /// named by "like" must stand above, while one named by "off" is looked for in the whole theme
    /// and reported at the element.
    /// </summary>
    [TestCase("top='gren'", ExpectedResult = "theme.xml(3,24): The theme has no colour 'gren'. Did you mean 'green'?")]
    [TestCase("like='plian'", ExpectedResult = "theme.xml(3,24): The theme has no paint 'plian' above this one. Did you mean 'plain'?")]
    [TestCase("line='1' raduis='4'", ExpectedResult = "theme.xml(3,33): The drawing does not know what 'raduis' means.")]
    [TestCase("off='plian'", ExpectedResult = "theme.xml(3,4): The theme has no paint 'plian'. Did you mean 'plain'?")]
    public string A_fault_of_the_theme_is_told_before_anything_is_drawn(string words)
    {
        var folder = Directory.CreateTempSubdirectory("theme").FullName;
        File.WriteAllText(Path.Combine(folder, "theme.xml"),
            $"<theme>\n  <colour name='green' is='{Green}' /><paint name='plain' />\n  <paint name='broken' {words} />\n</theme>");
        // The constructor is expected to throw. If it does not, Dispose still releases the painter
        // before the assertion fails.
        try { return Assert.Throws<ContentException>(() => new InterfacePainter(new Content(folder)).Dispose())!.Message; }
        finally { Directory.Delete(folder, recursive: true); }
    }

    [Test]
    public void A_fading_group_shows_as_one_picture()
    {
        var group = easel.Box(null, 0, 0, 800, 400);
        easel.Box(Red, 100, 100, 400, 200, group);
        easel.Box(Blue, 200, 100, 400, 200, group);
        group.Add<Group>().Alpha = 0.5f;
        easel.Draw();
        // Both boxes cover this pixel. Drawn together and then halved, blue hides red and only
        // half of the background's red is left. If each box were faded by itself, about 64 of the
        // red box would show through.
        Assert.That(easel.At(90, 50).Red, Is.EqualTo(Easel.Behind.Red / 2).Within(1), "nothing red shines through the blue box");
    }

    [Test]
    public void After_a_change_of_size_nothing_old_is_shown()
    {
        easel.Box("button.primary", 100, 100, 300, 72);
        easel.Box("panel.well", 500, 100, 300, 200);
        easel.Draw(2);
        easel.Resize(800, 450);
        easel.Draw(20);
        var seen = easel.Pixels();
        // The easel is about to get another painter, so this one is kept here and disposed when
        // the test ends.
        using var old = easel.Painter;
        // A new painter has no memory of the former size. Its picture is therefore the one that
        // the resized painter must match byte for byte.
        easel.Painter = new InterfacePainter(easel.Game.World.Templates.Content);
        easel.Draw(2);
        Assert.That(seen, Is.EqualTo(easel.Pixels()));
    }

    [TestCase(false), TestCase(true)]
    public void A_card_rises_under_the_pointer_unless_the_player_wants_calm(bool calm)
    {
        easel.Resize(1920, 1080);
        easel.Game.World.Display.ReducedMotion = calm;
        var card = easel.Box("card.2", 100, 100, 150, 166).Add<Button>();
        easel.Game.World.Ui.Move(Headless.PointOf(card.Object));
        easel.Draw(20);
        // The card's upper edge is at 100, so the pixel at 96 belongs to it only after it has
        // risen.
        Assert.That(easel.At(175, 96).Red, calm ? Is.LessThan(60) : Is.GreaterThan(200), "its white edge, or what lies behind");
    }

    [TestCase("button.primary", 150, 0, true)]
    [TestCase("tile", 150, 0, true)]
    [TestCase("panel.glass", 150, 0, true)]
    [TestCase("card.2", 150, 150, true, Description = "A card that is clicked through an empty button above it.")]
    [TestCase("window", 150, 4000, false, Description = "An area around a window. A click there closes it.")]
    [TestCase("shade", 150, 0, false, Description = "A part of the dark area around what can be chosen.")]
    [TestCase("sea", 1920, 0, false, Description = "A click anywhere on the screen.")]
    [TestCase("sea", 2400, 0, false, Description = "The same with an area that is larger than the screen.")]
    public void What_is_pressed_shows_it_in_the_next_frame(string paint, int width, int coverWidth, bool shows)
    {
        easel.Resize(1920, 1080);
        // With a cover, the button is an empty box inside the painted one; without it, the painted
        // box is the button itself. Heights follow from the width: 1920 gives 1080, and 150 gives
        // 84.
        var thing = easel.Box(paint, 0, 0, width, width * 9 / 16);
        (coverWidth > 0 ? easel.Box(null, 0, 0, coverWidth, width * 9 / 16, thing) : thing).Add<Button>();
        easel.Game.World.Ui.Move(Headless.PointOf(thing));
        // The effect of the pointer has to be over before the picture is taken, so that any
        // difference afterwards comes from pressing.
        easel.Draw(20);
        var before = easel.Pixels();
        easel.Game.World.Ui.Press();
        easel.Draw();
        Assert.That(easel.Pixels(), shows ? Is.Not.EqualTo(before) : Is.EqualTo(before));
    }

    [Test]
    public void A_window_fades_after_it_has_closed()
    {
        var dialog = easel.Box(null, 0, 0, 480, 270);
        easel.Box("window", 400, 200, 1000, 600, dialog);
        easel.Draw(2);
        var open = easel.At(240, 135);
        dialog.Active = false;
        easel.Draw(4);
        // After 4 frames the window must be neither as it was nor gone, although the dialog is no
        // longer active.
        Assert.That(easel.At(240, 135), Is.Not.EqualTo(open).And.Not.EqualTo(Easel.Behind));
        easel.Draw(10);
        Assert.That(easel.At(240, 135), Is.EqualTo(Easel.Behind));
    }

    [Test]
    public void A_window_that_has_faded_by_itself_is_not_seen_again()
    {
        var window = easel.Box("window", 400, 200, 1000, 600);
        easel.Box(Red, 0, 0, 1000, 600, window);
        var fading = window.Add<Group>();
        easel.Draw(2);
        // The window is nearly invisible when it was last drawn as active. When it is then
        // switched off at an alpha of 0, the painter must not start a closing fade with the window
        // at full strength.
        fading.Alpha = 0.1f;
        easel.Draw();
        (fading.Alpha, window.Active) = (0, false);
        easel.Draw();
        Assert.That(easel.At(240, 135), Is.EqualTo(Easel.Behind));
    }

    [TestCase("page")]
    [TestCase("shade")]
    public void What_fills_the_screen_fades_in_each_time_it_opens(string paint)
    {
        // Some frames pass without the page, so that it opens on a running screen instead of being
        // there from the start.
        easel.Draw(2);
        var page = easel.Box(paint, 0, 0, 1920, 1080);
        easel.Box(Red, 0, 0, 1920, 1080, page);
        // The second round shows that the fade starts anew after closing. The 20 frames at the end
        // of a round let the closing fade run out first.
        for (var times = 0; times < 2; times++)
        {
            page.Active = true;
            easel.Draw(3);
            // After 3 frames the red must have left the background's value without having reached
            // 255.
            Assert.That(easel.At(240, 135).Red, Is.InRange(Easel.Behind.Red + 1, 254));
            easel.Draw(10);
            Assert.That(easel.At(240, 135).Red, Is.EqualTo(255));
            page.Active = false;
            easel.Draw(20);
        }
    }

    /// <summary>Dialogs without a window need the paint "page", or an animation of their own.</summary>
    [Test]
    public void Every_dialog_fades_after_it_has_closed()
    {
        // The contents of the first two are templates of their own. The game does not open the last one.
        string[] others = ["reward_remaster", "sale_announcement", "levelup"];
        // One of these words in the visible part of a dialog is enough. They stand for paints that
        // fade, elements that bring such a window, and animations of the dialog's own.
        string[] fading = ["paint=\"page\"", "paint=\"window\"", "<Window", "<Question", "FadeAnimation", "events/announcement"];
        var dialogs = Directory.GetFiles(Path.Combine(Folders.Content, "dialogs"), "Dialog_*.xml")
            .Append(Path.Combine(Folders.Content, "dialogs", "parts", "DialogObject_reward_panel.xml"))
            .Where(file => !others.Any(file.Contains));
        Assert.That(dialogs.Where(file => !fading.Any(Visible(file).Contains)), Is.Empty);

        // A window that only opens above a page does not count.
        static string Visible(string file)
        {
            var dialog = XElement.Load(file);
            // Parts that start inactive are removed with all they contain, so that a window inside
            // them cannot vouch for the dialog.
            dialog.Descendants().Where(part => part.Attribute("active")?.Value == "false").Remove();
            // Writing the element out again gives double quotes around each value, which the words
            // above rely on, whatever quotes the file uses.
            return $"{dialog}";
        }
    }

    [Test]
    public void A_closing_window_draws_nothing_that_is_scrolled_away()
    {
        using var usual = easel.Painter;
        var models = new ModelNames();
        easel.Painter = new InterfacePainter(easel.Game.World.Templates.Content, models);
        var window = easel.Box("window", 400, 200, 1000, 600);
        var list = easel.Box(null, 50, 50, 400, 200, window);
        list.Rect!.Clip = true;
        easel.Box(null, 0, 0, 100, 100, list).Add<Image>().Sprite = new("shown");
        // The list is 200 high and clips, so a picture that starts at 400 lies wholly outside it.
        easel.Box(null, 0, 400, 100, 100, list).Add<Image>().Sprite = new("below");
        easel.Draw(2);
        window.Active = false;
        easel.Draw(4);
        // The names are gathered over the open and the closing frames together. One request for
        // the hidden picture in either phase would fail the test.
        Assert.That(models.Requested, Is.EquivalentTo(["shown"]));
    }

    [Test]
    public void A_chest_is_not_seen_before_its_lid()
    {
        using var usual = easel.Painter;
        var models = new ModelNames { Awaited = { "lid" } };
        easel.Painter = new InterfacePainter(easel.Game.World.Templates.Content, models);
        var chest = easel.Box(Red, 0, 0, 200, 200);
        // Complete holds the whole group back until none of its pictures is awaited any more, its
        // red background included.
        chest.Add<Group>().Complete = true;
        foreach (var part in new[] { "body", "lid" }) easel.Box(null, 0, 0, 100, 100, chest).Add<Image>().Sprite = new(part);
        easel.Draw(2);
        Assert.That(easel.At(20, 20), Is.Not.EqualTo(new SKColor(255, 0, 0)));
        // The body and the lid must both be asked for while the group is hidden. If it waited
        // without asking, nothing would ever be loaded.
        Assert.That(models.Requested, Is.EquivalentTo(["body", "lid"]));
        models.Awaited.Clear();
        easel.Draw(2);
        Assert.That(easel.At(20, 20), Is.EqualTo(new SKColor(255, 0, 0)));
    }

    /// <summary>
    /// Notes which models the painter asks for and lets a test decide which are still on their way.
    /// It gives no picture for any of them, so only the red box of the chest can be seen.
    /// </summary>
    sealed class ModelNames : IModelPictures
    {
        public HashSet<string> Requested { get; } = [];
        public HashSet<string> Awaited { get; } = [];

        public SKImage? Find(string mesh, int pixels)
        {
            Requested.Add(mesh);
            return null;
        }

        public bool Awaits(string mesh, int pixels) => Awaited.Contains(mesh);
    }

    [Test]
    public void A_button_sinks_while_it_is_held_and_goes_grey_when_it_is_off()
    {
        easel.Resize(1920, 1080);
        var button = easel.Box("button.primary", 100, 100, 300, 100).Add<Button>();
        easel.Draw();
        // The button begins at 100, so 101 is on its upper rim and 150 in the middle of its face.
        var (rim, face) = (easel.At(250, 101), easel.At(250, 150));
        easel.Game.World.Ui.Move(Headless.PointOf(button.Object));
        easel.Game.World.Ui.Press();
        easel.Draw(20);
        // The pixel must show something other than the rim and the face, because the button has
        // sunk and left this row.
        Assert.That(easel.At(250, 101), Is.Not.EqualTo(rim).And.Not.EqualTo(face), "the upper rim has moved down");
        easel.Game.World.Ui.Release();
        button.Interactable = false;
        easel.Draw(20);
        var grey = easel.At(250, 150);
        Assert.That(grey.Green - grey.Red, Is.LessThan(30), $"{grey} is not green any more");
    }

    [Test]
    public void A_dialog_hides_what_changes_behind_it_until_it_closes()
    {
        var below = easel.Box(Red, 0, 0, 1920, 1080);
        var dialog = easel.Layer();
        dialog.Add<Blur>();
        easel.Box(Blue, 0, 0, 200, 200, dialog);
        easel.Draw(2);
        // While the blur is complete the scene behind need not be drawn, and the painter says so
        // here. This has to end once the dialog has faded out, as checked further down.
        Assert.That(easel.Painter.HidesScene(easel.Game.World));
        below.Rect!.Paint = Green;
        easel.Draw();
        // The pixel at 300, 200 lies beside the blue box and keeps the old red, though the paint
        // below is green by now.
        Assert.That((easel.At(300, 200), easel.At(20, 20)), Is.EqualTo((new SKColor(255, 0, 0), new SKColor(0, 0, 255))),
            "frozen below, alive above");
        dialog.Active = false;
        easel.Draw(3);
        // A pixel that is neither pure red nor pure green shows the frozen picture mixed with the
        // live one.
        Assert.That(easel.At(300, 200), Is.Not.EqualTo(new SKColor(255, 0, 0)).And.Not.EqualTo(new SKColor(0, 255, 0)), "it fades out");
        easel.Draw(20);
        Assert.That((easel.At(300, 200), easel.Painter.HidesScene(easel.Game.World)), Is.EqualTo((new SKColor(0, 255, 0), false)));
        dialog.Active = true;
        easel.Draw();
        Assert.That(easel.At(300, 200), Is.EqualTo(new SKColor(0, 255, 0)), "opened again, it takes a new picture");
    }

    [Test]
    public void What_lies_behind_a_new_window_becomes_blurred_gradually()
    {
        easel.Box(Red, 0, 0, 1920, 1080);
        easel.Box(Blue, 0, 0, 960, 1080);
        easel.Draw();
        var layer = easel.Layer();
        layer.Add<Blur>();
        var edge = new List<byte>();
        for (var i = 0; i < 4; i++)
        {
            easel.Draw(5);
            // The pixel lies just left of the edge between blue and red. Its red is what the blur
            // carries over from the other side, so it grows with the blur.
            edge.Add(easel.At(238, 135).Red);
        }
        // Ordered accepts equal neighbours, so the next check also asks for more than twice the
        // first value.
        Assert.That(edge, Is.Ordered.And.Not.Contains(0));
        Assert.That(edge[^1], Is.GreaterThan(2 * edge[0]));
    }

    /// <summary>Around the lower window, everything was blurred before and stays so.</summary>
    [Test]
    public void A_window_becomes_blurred_gradually_when_another_opens_above_it()
    {
        easel.Box(Red, 0, 0, 1920, 1080);
        easel.Box(Green, 0, 0, 960, 1080);
        var layer = easel.Layer();
        var behind = easel.Layer(layer);
        var blur = behind.Add<Blur>();
        blur.Shade = new(0, 0, 0, 128);
        var window = easel.Box(Blue, 0, 0, 400, 400, layer);
        easel.Draw(30);
        // This pixel is outside the window but close to the edge between green and red, where any
        // change of the blur would show.
        var around = easel.At(242, 200);
        // The window leaves the layer and takes its index on the screen, which puts it among what
        // the blur lies above. Cover and TakeAgain then have the blur take a new picture in which
        // the window is included.
        window.MoveTo(easel.Game.Screen);
        window.Index = layer.Index;
        blur.Cover(window);
        blur.TakeAgain();
        easel.Draw();
        // The frames add up, so the checks come after 2, 8 and 28 of them. The shade of 128 leaves
        // about half of the blue, 127 of 255, which is where the last range lies.
        foreach (var (frames, least, most) in new[] { (1, 220, 254), (6, 140, 219), (20, 120, 130) })
        {
            easel.Draw(frames);
            Assert.That(easel.At(242, 200), Is.EqualTo(around));
            Assert.That((int)easel.At(50, 50).Blue, Is.InRange(least, most));
        }
    }

    [Test]
    public void The_blur_behind_a_closed_window_fades_above_the_one_that_returns()
    {
        easel.Box(Red, 0, 0, 1920, 1080);
        var layer = easel.Layer();
        var behind = easel.Layer(layer);
        var blur = behind.Add<Blur>();
        easel.Draw(2);
        easel.Box(Blue, 0, 0, 200, 200, layer);
        // Without the window being behind the blur any more, the former picture dissolves above
        // it. Red is still mixed in after 3 frames, and pure blue must be left once it is gone.
        blur.TakeAgain(dissolves: true);
        easel.Draw(3);
        Assert.That(easel.At(20, 20).Red, Is.InRange(1, 254));
        easel.Draw(20);
        Assert.That(easel.At(20, 20), Is.EqualTo(new SKColor(0, 0, 255)));
    }

    /// <summary>The next window may take two frames to open.</summary>
    [TestCase(1 / 60f), TestCase(0.1f)]
    public void Between_two_windows_the_screen_does_not_flash(float frameSeconds)
    {
        easel.Box(Red, 0, 0, 1920, 1080);
        var layer = easel.Layer();
        layer.Add<Blur>().Shade = new(0, 0, 0, 200);
        easel.Draw(30);
        // The layer is closed for two frames and then opened again. At 0.1 seconds a frame that is
        // a long gap, which must not let the fade run far.
        foreach (var isOpen in new[] { false, false, true })
        {
            layer.Active = isOpen;
            easel.Draw(frameSeconds: frameSeconds);
            // The shade of 200 leaves 55 of the red 255. A value of 100 or more would mean that
            // the bare background flashes up.
            Assert.That(easel.At(300, 200).Red, Is.LessThan(100));
        }
    }

    [Test]
    public void A_frozen_picture_dissolves_into_what_has_changed_below()
    {
        var below = easel.Box(Red, 0, 0, 1920, 1080);
        var still = easel.Layer();
        // A strength of 0 keeps the picture sharp, so colours are not mixed by the blur. The alpha
        // of one half then gives 127.5 each of the old red and the new green.
        still.Add<Blur>().Strength = 0;
        var group = still.Add<Group>();
        easel.Draw(2);
        below.Rect!.Paint = Green;
        group.Alpha = 0.5f;
        easel.Draw();
        Assert.That((double)easel.At(300, 200).Red, Is.EqualTo(128).Within(2));
        Assert.That((double)easel.At(300, 200).Green, Is.EqualTo(128).Within(2));
    }

    [TestCase(0f), TestCase(40f)]
    public void A_surface_in_the_world_is_drawn_where_the_pointer_finds_it(float viewAngle)
    {
        var world = easel.Game.World;
        var eye = new SceneObject(world, "eye", world.Root) { Angles = new(35, 10, 0) };
        var camera = eye.Add<Camera>();
        (camera.ViewHeight, camera.ViewAngle) = (8, viewAngle);
        var deck = new SceneObject(world, "deck", world.Root) { Angles = new(90, 0, 0) };
        deck.AddRect();
        var surface = deck.Add<Surface>();
        (surface.Camera, surface.Rect.Width, surface.Rect.Height) = (camera, 200, 200);
        // The scale turns the 200 units of the surface into 10 units of the world.
        deck.Scale = new(0.05f);
        var cell = easel.Box(Red, 60, 40, 50, 50, deck);
        // The camera stands 12 units back from the cell and 1 to the side, so the cell is not in
        // the middle of the view, where a wrong projection could go unnoticed.
        eye.Position = cell.WorldPosition - eye.Forward * 12 + eye.Right;
        easel.Draw(2);
        var seen = Headless.PointOf(cell);
        // The pointer's Y counts from the bottom of the screen and the picture's from the top, so
        // it is turned around.
        Assert.That(easel.At((int)seen.X, (int)(world.Ui.Screen.Y - seen.Y)), Is.EqualTo(new SKColor(255, 0, 0)));
        // A tenth of the diagonal is added beyond the upper right corner. That point must show the
        // background, or the cell would be drawn larger than the pointer finds it.
        var corner = surface.ToScreen(cell.Rect!.Corners.TopRight + (cell.Rect.Corners.TopRight - cell.Rect.Corners.BottomLeft) * 0.1f);
        Assert.That(easel.At((int)corner.X, (int)(world.Ui.Screen.Y - corner.Y)), Is.EqualTo(Easel.Behind), "and ends where it should");
    }

    [Test]
    public void A_shortened_text_is_shown_as_a_whole_where_the_pointer_rests()
    {
        easel.Resize(1920, 1080);
        var text = easel.Box(null, 600, 500, 120, 40).Add<Text>();
        (text.Value, text.Wrap) = ("A very long name for a ship", false);
        easel.Game.World.Ui.Move(Headless.PointOf(text.Object));
        easel.Draw(10);
        // The pixel is 50 above the text, where the whole name appears only after the pointer has
        // rested for a while: not after 10 frames, but after 40.
        Assert.That(easel.At(660, 450), Is.EqualTo(Easel.Behind), "not at once");
        easel.Draw(30);
        Assert.That(easel.At(660, 450).Blue, Is.GreaterThan(180));
    }

    [Test]
    public void The_parts_of_a_new_screen_slide_in_unless_the_player_wants_calm([Values] bool calm)
    {
        easel.Game.World.Display.ReducedMotion = calm;
        easel.Draw();
        var screen = easel.Layer();
        easel.Box(Red, 0, 0, 400, 400, screen);
        screen.Add<Arrival>();
        // Its first picture takes long.
        easel.Game.World.Frame(0.2f);
        easel.Draw();
        // One frame of 0.2 seconds has passed before the first picture. That time must not be
        // taken off the movement, so the box is still away from its place unless the player wants
        // calm.
        Assert.That(easel.At(20, 20), Is.EqualTo(calm ? new SKColor(255, 0, 0) : Easel.Behind));
        easel.Draw(40);
        Assert.That(easel.At(20, 20), Is.EqualTo(new SKColor(255, 0, 0)));
    }

    [Test]
    public void A_frame_costs_little_memory()
    {
        easel.Resize(1920, 1080);
        easel.Game.World.Templates.Copy("samples/home_interface", easel.Game.Screen);
        // One snapshot serves all frames, so that taking it is not counted.
        using var scene = easel.Surface.Snapshot();
        // The first frames fill caches and set things up. They are drawn before counting starts,
        // so that the result is what a running screen costs.
        easel.Draw(5, scene);
        var before = GC.GetAllocatedBytesForCurrentThread();
        easel.Draw(20, scene);
        // The counter covers this thread alone. The average over 20 frames has to stay below 4000
        // bytes.
        Assert.That((GC.GetAllocatedBytesForCurrentThread() - before) / 20, Is.LessThan(4000));
    }
}
