using Brinewake.Engine.Tests.Samples;

namespace Brinewake.Engine.Tests;

public class LayoutTests : WithGame
{
    /// <summary>
    /// Writes the XML as x.xml, gives the game a new Content over the folder and copies the
    /// template onto the screen. The new Content has to be in place before Copy, which looks "x" up
    /// in it. The file stays, so a test can copy "x" again later.
    /// </summary>
    Rect Make(string xml)
    {
        File.WriteAllText(Folder + "/x.xml", xml);
        Game.World.Templates.Content = new Content(Folder, typeof(SettingsDialog).Assembly);
        return Game.World.Templates.Copy("x", Game.Screen).Rect!;
    }

    [Test]
    public void Rows_and_columns_share_their_room_and_text_wraps_at_once()
    {
        var root = Make("""
            <Column width="400" pad="10" gap="10" place="left top">
              <Text id="story" size="20" value="twenty characters ok and twenty characters more and some" />
              <Row height="50" gap="5"><Box width="95" /><Box id="b" grow="1" /><Box id="c" grow="2" /></Row>
            </Column>
            """);
        // Find does not return a Rect by its type, so sizes are read through the Rect of the
        // object.
        Assert.That(root.Object.Find<Rect>("b"), Is.Null);
        var b = root.Object.Find<SceneObject>("b")!.Rect!;
        var c = root.Object.Find<SceneObject>("c")!.Rect!;
        // 400 less twice 10 of padding leaves 380; less the fixed 95 and two gaps of 5, 275
        // remain, shared 1 to 2.
        Assert.That((b.Size.X, c.Size.X), Is.EqualTo((275 / 3f, 550 / 3f)));
        var story = root.Object.Find<Text>("story")!;
        // 56 characters of 10 need 560, more than the 380 there are, so the text takes two lines
        // of 25.
        Assert.That(story.Rect.Size, Is.EqualTo(new Vector2(380, 50)), "two lines");
        Assert.That(root.Size.Y, Is.EqualTo(10 + 50 + 10 + 50 + 10));
        story.Value = "short";
        // One line fewer takes 25 from the 130 above.
        Assert.That(root.Size.Y, Is.EqualTo(105), "a change is settled when it is read, without a frame between");
        Assert.That(root.Corners.TopLeft, Is.EqualTo(new Vector3(0, 1080, 0)));
    }

    [Test]
    public void A_resting_pointer_is_over_what_is_left_where_a_window_has_closed()
    {
        var root = Make("""<Box><Button id="below" /><Box id="window"><Button /></Box></Box>""");
        var (below, window) = (root.Object.Find<Button>("below")!, root.Object.Find<SceneObject>("window")!);
        Game.World.Ui.Move(Game.World.Ui.Screen / 2);
        Game.Frames(1);
        // The window's button has no id, so it is recognised by its parent.
        Assert.That(Game.World.Ui.Pointer.Over?.Parent, Is.EqualTo(window));
        // No Move follows: the frame alone has to find anew what lies under the resting pointer.
        window.Active = false;
        Game.Frames(1);
        Assert.That(Game.World.Ui.Pointer.Over, Is.EqualTo(below.Object));
    }

    [Test]
    public void A_resting_pointer_is_over_what_the_wheel_brings_there()
    {
        var list = Make("""<ScrollColumn width="200" height="200"><Button height="400" /><Button id="next" height="400" /></ScrollColumn>""");
        Game.World.Ui.Move(Headless.PointOf(list.Object));
        // One unit of the wheel scrolls 80, so -100 would run far past the end and the list stops
        // there. The second button, from 400 to 800, then fills the view.
        Game.World.Ui.Wheel(-100);
        Game.Frames(1);
        Assert.That(Game.World.Ui.Pointer.Over?.Name, Is.EqualTo("next"));
    }

    /// <summary>
    /// Fails on any text, so that a test can see how the layout copes when measuring throws.
    /// </summary>
    sealed class Illiterate : ITextMeasure
    {
        public Vector2 Measure(string text, float size, float width, Weight weight) => throw new FormatException("no such sign");
    }

    [Test]
    public void A_text_that_cannot_be_measured_does_not_stop_the_interface()
    {
        var root = Make("""<Column width="400" place="left top"><Text id="story" size="20" value="one line" /></Column>""");
        Assert.That(root.Size.Y, Is.EqualTo(25));
        var story = root.Object.Find<Text>("story")!;
        var reader = Game.World.Text;
        Game.World.Text = new Illiterate();
        story.Value = "unheard of";
        // Reading Size settles the layout and so calls the failing measure here. The exception
        // must not come out of this line but be found among the logged errors.
        _ = root.Size;
        Assert.That(Game.TakeErrors(), Is.Not.Empty);
        Game.World.Text = reader;
        // With the old measure back, the new value has to be measured afresh: 56 characters in 400
        // again take two lines of 25, so nothing of the failure is left over.
        story.Value = "twenty characters ok and twenty characters more and some";
        Assert.That(root.Size.Y, Is.EqualTo(50));
    }

    /// <summary>
    /// Thousands are parted by a thin space, U+2009, which the test turns into "_" to make it
    /// visible. Digits inside a tag, behind a decimal point and in a name stay as they are. Value
    /// keeps the text as it was set; only Written differs.
    /// </summary>
    [TestCase("1284 / 1400", "1_284 / 1_400")]
    [TestCase("+1250000", "+1_250_000")]
    [TestCase("<color=#EA6462>1872</color>/999", "<color=#EA6462>1_872</color>/999")]
    [TestCase("0.12345", "0.12345")]
    [TestCase("45% more", "45_% more")]
    [TestCase("Agent 1999", "Agent 1999", TestName = "A name keeps its digits")]
    public void Numbers_are_set_in_one_way(string text, string written)
    {
        var label = Make("<Text />").Object.Get<Text>()!;
        label.Value = text;
        Assert.That((label.Written.Replace('\u2009', '_'), label.Value), Is.EqualTo((written, text)));
    }

    /// <summary>
    /// The point between two digits is exchanged, while the full stop after "twice" and the two
    /// points of 1.0.12 stay.
    /// </summary>
    [TestCase("14.2K", "14,2K")]
    [TestCase("every 1.5 s, twice.", "every 1,5 s, twice.")]
    [TestCase("Version 1.0.12", "Version 1.0.12")]
    public void Decimals_are_written_as_the_language_does(string text, string written)
    {
        var label = Make("<Text />").Object.Get<Text>()!;
        label.Value = text;
        Game.World.DecimalMark = ',';
        // The mark was changed after the text was set, so Written has to be made anew.
        label.Retell();
        Assert.That(label.Written, Is.EqualTo(written));
    }

    [Test]
    public void The_pointer_tells_what_it_can_do()
    {
        Make("""
            <Column place="left bottom">
              <Button id="page" link="true" width="50" height="50" /><Button id="closed" link="true" interactable="false" width="50" height="50" />
              <TextInput id="name" width="50" height="50"><Text id="shown" /></TextInput><Slider id="volume" width="50" height="50" />
              <Box id="plain" width="50" height="50" catch="true" />
            </Column>
            """);
        // Select is lazy, so the pointer moves to an element only when its shape is compared. A
        // disabled link and a slider at rest both show the plain arrow.
        Assert.That(new[] { "page", "closed", "name", "volume", "plain" }.Select(Over),
            Is.EqualTo(new[] { PointerShape.Hand, PointerShape.Arrow, PointerShape.Bar, PointerShape.Arrow, PointerShape.Arrow }));
        // The comparison left the pointer on plain, so it goes back to the slider, which shows the
        // grip once it is pressed and moved.
        Over("volume");
        Game.World.Ui.Press();
        Game.World.Ui.Move(Game.World.Ui.Pointer.Position + new Vector2(20, 0));
        Game.Frames(1);
        Assert.That(Game.World.Ui.PointerShape, Is.EqualTo(PointerShape.Grip));

        // The frame between moving and reading lets the interface find what the pointer is now
        // over.
        PointerShape Over(string name)
        {
            Game.World.Ui.Move(Headless.PointOf(Game.Find<SceneObject>(name)));
            Game.Frames(1);
            return Game.World.Ui.PointerShape;
        }
    }

    [Test]
    public void Aspect_scroll_and_fitted_text()
    {
        var root = Make("""
            <Column width="300" height="400" place="center">
              <Row height="100"><Image id="wide" aspect="1.5" /><Text id="fit" grow="1" size="40" minSize="10" value="a long text that has to shrink" /></Row>
              <ScrollColumn id="list" grow="1" gap="10"><Box height="200" /><Box height="200" /><Button id="last" height="50" /></ScrollColumn>
            </Column>
            """);
        // Height 100 times 1.5 makes the picture 150 wide and leaves 150 for the text.
        Assert.That(root.Object.Find<SceneObject>("wide")!.Rect!.Size, Is.EqualTo(new Vector2(150, 100)));
        // At size 26 a line holds 11 letters of 13, and three lines of 32.5 fit into the height of
        // 100. At 27 they would need 101.25.
        Assert.That(root.Object.Find<Text>("fit")!.FittedSize, Is.EqualTo(26));
        var list = root.Object.Find<Scroll>("list")!;
        // The list gets the 300 that the row leaves of 400. Its content is 200 + 200 + 50 and two
        // gaps of 10.
        Assert.That((list.Rect.Size.Y, list.Rect.ContentSize.Y), Is.EqualTo((300f, 470f)));
        Assert.Throws<InvalidOperationException>(() => Game.Click("last"), "still below the edge");
        var last = root.Object.Find<Button>("last")!.Rect;
        Assert.That(list.Shows(last), Is.False);
        list.Reveal(last);
        // Reveal scrolls just far enough: the button ends at 470, and 470 - 300 = 170.
        Assert.That((list.At.Y, list.Shows(last)), Is.EqualTo((170f, true)));
        Game.Click("last");
    }

    [Test]
    public void A_long_text_shrinks_instead_of_pushing_others_out()
    {
        var root = Make("""
            <Column width="200" place="center" align="center">
              <Text id="name" size="20" wrap="false" value="twenty-four letters long" />
              <Row id="row"><Button stack="row" pad="5 0"><Text id="label" size="20" wrap="false" value="ten letter" /></Button><Box id="icon" width="110" height="20" /></Row>
            </Column>
            """).Object;
        var (name, label) = (root.Find<Text>("name")!, root.Find<Text>("label")!);
        // 24 letters need 240 at size 20 and 204 at 17, but 192 at 16, which fits into 200.
        Assert.That((name.Rect.Size.X, name.FittedSize, name.LacksRoom), Is.EqualTo((200f, 16f, false)));
        // Of the row's 200 the icon takes 110 and the button's padding twice 5. That leaves 80,
        // just what ten letters need at size 16.
        Assert.That((label.Rect.Size.X, label.FittedSize, label.LacksRoom), Is.EqualTo((80f, 16f, false)));
        Assert.That(root.Find<SceneObject>("row")!.Rect!.Size.X, Is.EqualTo(200f));
        // 43 letters need 344 even at 16. The size goes no lower, and LacksRoom tells that the
        // text still does not fit.
        name.Value = "far too many letters for so narrow a column";
        Assert.That((name.FittedSize, name.LacksRoom), Is.EqualTo((16f, true)));
    }

    [Test]
    public void Text_is_typed_and_copies_are_used_again()
    {
        var input = Make("""<TextInput width="300" height="40" TextInput.enabled="true"><Text id="shown" value="Ann" /></TextInput>""").Object;
        // An object without an id goes by the name of its element.
        Game.Click("TextInput");
        // The emoji takes two chars in a .NET string. The first Backspace removes the "!", and the
        // second has to remove both chars, or half a sign would stay behind "Anne".
        Game.World.Ui.Type("e\U0001F600!");
        Game.World.Ui.Type(Key.Backspace);
        Game.World.Ui.Type(Key.Backspace);
        Game.Frames(1);
        Assert.That(input.Get<TextInput>()!.Value, Is.EqualTo("Anne"));

        var pool = new Pool<TextInput>(new Template<TextInput>(Game.World.Templates, "x"), Game.World.Root);
        var first = pool.Take(Game.Screen);
        first.Value = "kept";
        // Return stops the object but does not clear it, so whoever takes a copy from the pool has
        // to set its values again.
        pool.Return(first);
        Assert.That(first.Running, Is.False);
        Assert.That(pool.Take(Game.Screen).Value, Is.EqualTo("kept"));
    }

    [Test]
    public void A_letter_presses_its_button_unless_somebody_writes()
    {
        // The shortcut is written "B" and typed "b", so case does not matter. Once the field has
        // the focus, the same letter goes into its text and the count stays at 1.
        Make("""<Column><Button id="fight" shortcut="B" height="50" /><TextInput id="name" height="50"><Text id="shown" /></TextInput></Column>""");
        var fights = 0;
        Game.Find<Button>("fight").Clicked += () => fights++;
        Type("b");
        Game.Click("name");
        Type("b");
        Assert.That((fights, Game.Find<TextInput>("name").Value), Is.EqualTo((1, "b")));

        void Type(string text)
        {
            Game.World.Ui.Type(text);
            Game.Frames(1);
        }
    }

    /// <summary>The window reports the space key both as a key and as a letter.</summary>
    [Test]
    public void The_space_key_clicks_one_button_once()
    {
        Make("""<Column><Button id="answer" height="50" /><Button id="next" shortcut=" " height="50" /></Column>""");
        var clicked = new List<string>();
        var (answer, next) = (Game.Find<Button>("answer"), Game.Find<Button>("next"));
        next.Clicked += () => clicked.Add("next");
        answer.Clicked += () =>
        {
            clicked.Add("answer");
            answer.Object.Destroy();
            Game.World.Ui.SetFocus(null);
        };
        Game.World.Ui.SetFocus(answer);
        // The first press clicks the focused answer, which removes itself and clears the focus.
        // The letter of that same press must not reach the shortcut of next; the second press
        // does, and just once.
        for (var i = 0; i < 2; i++)
        {
            Game.World.Ui.Type(Key.Space);
            Game.World.Ui.Type(" ");
            Game.Frames(1);
        }
        Assert.That(clicked, Is.EqualTo(new[] { "answer", "next" }));
    }

    [TestCase(1920, 1920), TestCase(3840, 3200)]
    public void On_very_wide_screens_the_sides_stay_within_sight(int width, int right)
    {
        Game.World.Ui.Screen = new(width, 1080);
        var screen = Make("""<Box><Box id="shade" place="top" height="50" /><Box id="menu" place="right top" width="50" height="50" /></Box>""");
        // The middle of 3840 is 1920, and 1920 + 1280 = 3200, so the menu keeps to a middle part
        // 2560 wide. The shade, which gives no width, still covers the whole screen.
        Assert.That((Game.Find<SceneObject>("menu").Rect!.Corners.TopRight.X, Game.Find<SceneObject>("shade").Rect!.Size.X),
            Is.EqualTo(((float)right, (float)width)));
    }

    [Test]
    public void The_focus_returns_to_who_opened_a_window()
    {
        var root = Make("""<Box><Button id="open" width="50" height="50" place="left" /><Box id="window" catch="true" active="false"><Button id="close" width="50" height="50" place="center" /></Box></Box>""").Object;
        var (open, close) = (Game.Find<Button>("open"), root.Find<Button>("close")!);
        open.Clicked += () => root.Find<SceneObject>("window")!.Active = true;
        close.Clicked += () => root.Find<SceneObject>("window")!.Active = false;
        Type(Key.Tab, open);
        // No button lies to the left, so the focus stays. Enter then opens the window over the
        // button, which loses the focus; Tab finds close, and closing the window brings the focus
        // back without another key.
        Type(Key.Left, open);
        Type(Key.Enter, null);
        Type(Key.Tab, close);
        Type(Key.Enter, open);

        // Null stands for no focus at all. The key's name in the message tells which step failed.
        void Type(Key key, Button? focused)
        {
            Game.World.Ui.Type(key);
            Game.Frames(2);
            Assert.That(Game.World.Ui.Focus, Is.EqualTo(focused), key.ToString());
        }
    }

    [Test]
    public void The_keyboard_passes_invisible_buttons()
    {
        Make("""<Row><Box id="fading" alpha="0" width="50" height="50"><Button id="hidden" shortcut="H" /></Box><Button id="shown" width="50" height="50" /></Row>""");
        var clicks = 0;
        Game.Find<Button>("hidden").Clicked += () => clicks++;
        // With alpha 0 neither the shortcut nor Tab reaches the hidden button, although it is
        // active. Raising the group to 0.1 is enough to bring the shortcut back.
        Game.World.Ui.Type("h");
        Game.World.Ui.Type(Key.Tab);
        Game.Frames(1);
        Assert.That((Game.World.Ui.Focus, clicks), Is.EqualTo((Game.Find<Button>("shown"), 0)));
        Game.Find<Group>("fading").Alpha = 0.1f;
        Game.World.Ui.Type("h");
        Game.Frames(1);
        Assert.That(clicks, Is.EqualTo(1));
    }

    /// <summary>
    /// In a field of one line Enter gives up the focus, so the b that follows goes nowhere. With
    /// Several it adds a line break and the field keeps the focus.
    /// </summary>
    [TestCase(false, "a"), TestCase(true, "a\nb")]
    public void Enter_ends_a_line_or_begins_another(bool several, string text)
    {
        var field = Make("<TextInput width=\"300\" height=\"180\"><Text id=\"shown\" place=\"top\" /></TextInput>").Object.Get<TextInput>()!;
        field.Several = several;
        Game.World.Ui.SetFocus(field);
        Game.World.Ui.Type("a");
        Game.World.Ui.Type(Key.Enter);
        Game.World.Ui.Type("b");
        Game.Frames(1);
        Assert.That((field.Value, field.Focused), Is.EqualTo((text, several)));
    }

    /// <summary>
    /// Down has no use within a single line and moves on to the button below; with several lines it
    /// belongs to the field, even an empty one.
    /// </summary>
    [TestCase(false, "next"), TestCase(true, "field")]
    public void The_arrow_keys_only_stay_in_a_field_where_they_are_of_use(bool several, string focused)
    {
        Make("""<Column><TextInput id="field" height="90"><Text id="shown" /></TextInput><Button id="next" height="50" /></Column>""");
        var field = Game.Find<TextInput>("field");
        field.Several = several;
        Game.World.Ui.SetFocus(field);
        Game.World.Ui.Type(Key.Right);
        Game.World.Ui.Type(Key.Down);
        Game.Frames(1);
        Assert.That((Game.World.Ui.Focus as Component)!.Object.Name, Is.EqualTo(focused));
    }

    /// <summary>Elements below a resting pointer can change, and a dragged element can disappear during the drag.</summary>
    [Test]
    public void The_pointer_meets_only_what_is_there()
    {
        Make("<Column><ScrollColumn id=\"below\" height=\"200\"><Box height=\"900\" /></ScrollColumn></Column>");
        var (list, ui) = (Game.Find<Scroll>("below"), Game.World.Ui);
        ui.Move(Headless.PointOf(list.Object));
        Game.Frames(1);
        var window = new SceneObject(Game.World, "window", Game.Screen);
        window.AddRect().Catch = true;
        // No frame passes between the window's arrival and the wheel, so what the last frame found
        // under the pointer is out of date and must not be scrolled.
        ui.Wheel(-1);
        Game.Frames(1);
        Assert.That(list.At.Y, Is.Zero, "a window has opened over the list");

        window.Destroy();
        // With letGo false the button stays down, so the list is destroyed in the middle of its
        // drag and the next move meets a target that is gone.
        Game.Hand.Drag(Headless.PointOf(list.Object), new(300, 300), letGo: false);
        Game.Frames(1);
        Assert.That(ui.Pointer.Dragged, Is.EqualTo(list));
        list.Object.Destroy();
        ui.Move(new(310, 310));
        Game.Frames(1);
        Assert.That(ui.PointerShape, Is.EqualTo(PointerShape.Arrow));
    }

    /// <summary>An ordinary wheel scrolls rows as well, but a trackpad's movement to the side leaves columns alone.</summary>
    [TestCase("ScrollRow", -0.5f, 0, 40, 0), TestCase("ScrollRow", 0.1f, -1, 80, 0)]
    [TestCase("ScrollColumn", -0.5f, 0, 0, 40), TestCase("ScrollColumn", 0, -1, 0, 0)]
    public void The_wheel_scrolls_its_list(string kind, float turn, float sideways, float x, float y)
    {
        // A whole turn is 80, so -0.5 gives 40. Where a sideways -1 comes with a turn of 0.1, the
        // row moves by exactly 80 and the small turn is left out. The box is larger than the list
        // both ways, so a column that wrongly moved sideways would show it.
        var list = Make($"""<{kind} width="200" height="200"><Box width="900" height="900" /></{kind}>""").Object.Get<Scroll>()!;
        Game.World.Ui.Move(Headless.PointOf(list.Object));
        Game.World.Ui.Wheel(turn, sideways);
        Game.Frames(1);
        Assert.That(list.At, Is.EqualTo(new Vector2(x, y)));
    }

    /// <summary>
    /// Scrolling by 40 spoils the click, scrolling by 12 does not. Moving 40 upwards does not
    /// scroll a row, and a button of 150 in a list of 200 leaves nothing to scroll, so both remain
    /// clicks.
    /// </summary>
    [TestCase(900, -40, 0, false), TestCase(900, -12, 0, true), TestCase(900, 0, 40, true), TestCase(150, -40, 0, true, Description = "all of it is seen")]
    public void The_mouse_may_move_during_a_click_if_it_hardly_scrolls_the_list(float width, float x, float y, bool isClick)
    {
        var clicks = 0;
        var list = Make($"""<ScrollRow width="200" height="200"><Button id="wide" width="{width}" height="200" /></ScrollRow>""").Object;
        Game.Find<Button>("wide").Clicked += () => clicks++;
        Game.Hand.Drag(Headless.PointOf(list), Headless.PointOf(list) + new Vector2(x, y));
        Game.Frames(1);
        Assert.That(clicks, Is.EqualTo(isClick ? 1 : 0));
    }

    [Test]
    public void Groups_decide_what_the_pointer_finds()
    {
        Make("""
            <Box>
              <Button id="under" />
              <Box id="curtain" catch="true" blocks="false">
                <Button id="free" width="100" height="100" place="left bottom" ignoreParent="true" />
                <Button id="held" width="100" height="100" place="right top" />
              </Box>
            </Box>
            """);
        SceneObject Named(string name) => Game.Find<SceneObject>(name);
        Assert.That(Game.World.Ui.Hit(new(640, 360)), Is.EqualTo(Named("under")), "what does not block is passed through");
        // This button ignores its parent's group, so it is found although the curtain lets the
        // pointer through.
        Assert.That(Game.World.Ui.Hit(new(50, 50)), Is.EqualTo(Named("free")));
        Assert.That(Game.World.Ui.Hit(new(1250, 700)), Is.EqualTo(Named("under")));
        var group = Named("curtain").Get<Group>()!;
        (group.Blocks, group.Interactable) = (true, false);
        var clicks = 0;
        // One counter serves three buttons, so a click that went through the curtain to under
        // would be noticed too.
        foreach (var name in new[] { "under", "free", "held" }) Named(name).Get<Button>()!.Clicked += () => clicks++;
        Game.Click("held");
        Assert.That(clicks, Is.Zero, "found, but held back");
        Game.Click("free");
        Assert.That(clicks, Is.EqualTo(1));
        // Tab can only stop at free, since held is not interactable and under is covered, so Enter
        // adds one click.
        Game.World.Ui.Type(Key.Tab);
        Game.World.Ui.Type(Key.Enter);
        Game.Frames(1);
        Assert.That(clicks, Is.EqualTo(2));
    }

    /// <summary>The element clicked last keeps the focus until it is removed or covered.</summary>
    [TestCase(false), TestCase(true)]
    public void Enter_presses_the_main_button_once_the_last_one_is_out_of_reach(bool isCovered)
    {
        Make("""<Box><Button id="main" main="1" place="top" height="100" /><Button id="last" place="bottom" height="100" /><Box id="cover" catch="true" place="bottom" height="100" active="false" /></Box>""");
        var clicks = 0;
        Game.Find<Button>("main").Clicked += () => clicks++;
        Game.Click("last");
        // No frame passes between this and the key, so whether the focused button can still be
        // reached has to be judged anew; what the last frame knew would press the wrong one or
        // none.
        if (isCovered) Game.Find<SceneObject>("cover").Active = true;
        else Game.Find<SceneObject>("last").Destroy();
        Game.World.Ui.Type(Key.Enter);
        Game.Frames(1);
        Assert.That(clicks, Is.EqualTo(1));
    }
}
