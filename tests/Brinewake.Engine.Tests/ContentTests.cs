/*
 * Checks that templates written in XML load, copy and behave, from the checker's fault messages to
 * dialogs and scenes worked by a simulated pointer. The tests of faults write small files into
 * Folder, build a new Content over it and read what Check returns or what the constructor throws.
 * The later tests open a template through Game, click or drag by object name, let time pass and
 * read the components. A step often works on what the one before it left open or loaded, so the
 * order within a test matters.
 */
using Brinewake.Engine.Tests.Samples;

namespace Brinewake.Engine.Tests;

public class ContentTests : WithGame
{
    [Test] public void AllContentIsSound() => Assert.That(Content.Check(), Is.Empty);

    /// <summary>
    /// Runs once for each key in Content.Keys, so a new template is covered without a new test.
    /// </summary>
    [TestCaseSource(nameof(Keys))]
    public void Every_template_can_be_copied(string key)
    {
        // The first folder of the key picks the parent: "ships/brig" goes under the world's root,
        // "shop/card" onto the screen.
        Game.World.Templates.Copy(key, key.Split('/')[0] is "ships" or "crew" or "weapons" or "scenes" ? Game.World.Root : Game.Screen);
        Game.Frames(2);
        Assert.That(Game.Overflows(), Is.Empty);
    }
    /// <summary>
    /// NUnit reads this while it collects the tests, so it has to be static and cannot use Game.
    /// </summary>
    static IEnumerable<string> Keys => Content.Keys;

    [Test]
    public void Faults_are_told_all_at_once_with_their_places()
    {
        File.WriteAllText(Folder + "/theme.xml", """<theme><colour name="cream" is="#FFF1D6" /><style name="title" size="40" /></theme>""");
        // Places count from 1 and point at the name behind the bracket: two spaces and "<" put Txt
        // at (2,4). The closing quotes set the margin, so moving them would shift the expected
        // columns.
        File.WriteAllText(Folder + "/bad.xml", """
            <Column is="SocialAuthorizationButon">
              <Txt key="a" />
              <Text style="titel" colour="creme" siez="3" />
              <Row is="SocialAuthorizationButton" canLogout="perhaps">
                <Button id="logginButton" click="OnLogin" />
                <Box id="loginMarker" grow="much" />
              </Row>
              <Window2 />
            </Column>
            """);
        var faults = new Content(Folder, typeof(SettingsDialog).Assembly).Check();
        TestContext.Out.WriteLine(string.Join("\n", faults));
        // The exact count catches a lost fault as well as one that sets off a second message.
        Assert.That(faults, Has.Count.EqualTo(11));
        Assert.That(faults, Has.Some.EqualTo("bad.xml(2,4): No element 'Txt'. Did you mean 'Text'?"));
        Assert.That(faults,
            Has.Some.Contains("""bad.xml(4,4): SocialAuthorizationButton needs a Button with id="loginButton". Did you mean 'logginButton'?"""));
    }

    [Test]
    public void Faults_are_told_where_they_were_written_and_not_in_the_theme_or_its_parts()
    {
        // Tiles hands its left on to Tile as sprite, so a wrong picture name is noticed inside the
        // part, yet has to be told at the left written in tiles.xml.
        File.WriteAllText(Folder + "/theme.xml", """
            <theme>
              <part name="Tile" sprite="!" key="!"><Button><Image sprite="{sprite}" /><Text key="{key}" /></Button></part>
              <part name="FightTile"><Tile sprite="anchor" key="fight" /></part>
              <part name="Tiles" left="!"><Row><Tile sprite="{left}" key="fight" /></Row></part>
            </theme>
            """);
        Directory.CreateDirectory(Folder + "/home");
        File.WriteAllText(Folder + "/home/tiles.xml", """
            <Column>
              <Tile sprite="anker"
                    key="figt" />
              <Tiles left="ancor" />
              <Tile sprite="anchor" key="fight" style="big" />
              <FightTile is="EquipmentSlot" />
            </Column>
            """);
        // Only the picture "anchor" and the text "fight" are known, so anker, ancor and figt are
        // faults. Both have to be told to the content before Check.
        var content = new Content(Folder, typeof(SettingsDialog).Assembly) { HasPicture = name => name == "anchor" };
        content.Know<TextKey>(["fight"]);
        // Cutting at the first ": " leaves the place, and Distinct joins faults that share one. In
        // the fifth line style begins at 37, after sprite (9 to 23) and key (25 to 35).
        Assert.That(content.Check().Select(fault => fault.Split(": ")[0]).Distinct(),
            Is.EqualTo(new[] { "home/tiles.xml(2,9)", "home/tiles.xml(3,9)", "home/tiles.xml(4,10)", "home/tiles.xml(5,37)", "home/tiles.xml(6,4)" }));
    }

    /// <summary>
    /// The same value goes into two attributes, paint and chosen, so a wrong or empty one counts
    /// twice.
    /// </summary>
    [TestCase("tab", ExpectedResult = 0), TestCase("#FFF1D6", ExpectedResult = 0)]
    [TestCase("tba", ExpectedResult = 2), TestCase("", ExpectedResult = 2)]
    public int A_background_is_a_paint_of_the_theme_or_a_colour(string paint)
    {
        File.WriteAllText(Folder + "/theme.xml", """<theme><paint name="tab" /></theme>""");
        File.WriteAllText(Folder + "/tab.xml", $"""<Box is="Tab" paint="{paint}" chosen="{paint}" />""");
        return new Content(Folder, typeof(SettingsDialog).Assembly).Check().Count;
    }

    public sealed class Tab : Component
    {
        public PaintKey Chosen;
    }

    /// <summary>
    /// The cases are a missing argument, one of the wrong kind, text after the bracket and an
    /// argument too many. The Box tag takes 25 characters, so Button begins at 27 and click at 34.
    /// </summary>
    [TestCase("OnMusicVolumeChanged", "needs an argument")]
    [TestCase("OnMusicVolumeChanged(loud)", "is no")]
    [TestCase("OnMusicVolumeChanged(1)2", "Write:")]
    [TestCase("OnCloseClick(1)", "takes no argument")]
    public void A_click_calls_a_method_with_what_it_needs(string click, string fault)
    {
        File.WriteAllText(Folder + "/bad.xml", $"""<Box is="SettingsDialog"><Button click="{click}" /></Box>""");
        Assert.That(new Content(Folder, typeof(SettingsDialog).Assembly).Check(), Has.Some.StartsWith("bad.xml(1,34): ").And.Contains(fault));
    }

    /// <summary>
    /// Faults of the theme are thrown by the constructor, not gathered by Check. The entry starts
    /// at column 8, behind "&lt;theme&gt;"; the first paint is 22 characters long, so the second
    /// begins at 30 and its name attribute at 31.
    /// </summary>
    [TestCase("""<style name="big" like="huge" />""", "theme.xml(1,26)")]
    [TestCase("""<style name="big" like="big" />""", "theme.xml(1,26)")]
    [TestCase("""<colour name="red" is="#FF00" />""", "theme.xml(1,9)")]
    [TestCase("""<piant name="panel" />""", "theme.xml(1,9)")]
    [TestCase("""<paint name="panel" /><paint name="panel" />""", "theme.xml(1,31)")]
    [TestCase("""<paint name="panel" /></theme>""", "theme.xml(1,40)")]
    public void A_fault_of_the_theme_is_told_with_its_place(string entry, string place)
    {
        File.WriteAllText(Folder + "/theme.xml", $"<theme>{entry}</theme>");
        Assert.That(Assert.Throws<ContentException>(() => new Content(Folder))!.Message, Does.StartWith(place + ": "));
    }

    [Test]
    public void A_template_copied_twice_keeps_to_itself()
    {
        File.WriteAllText(Folder + "/theme.xml", "<theme />");
        // Both copies hold an object called press, so loginButton has to be resolved within its
        // own copy; a search from the root could give both logins the same button.
        File.WriteAllText(Folder + "/login.xml",
            """<Box is="SocialAuthorizationButton" socialNetworkId="any" loginButton="press"><Button id="press" /><Box id="loginMarker" /></Box>""");
        File.WriteAllText(Folder + "/two.xml", """<Column><Copy of="login" /><Copy of="login" /></Column>""");
        using var game = new Headless(new Content(Folder, typeof(SettingsDialog).Assembly));
        game.World.Templates.Copy("two", game.Screen);
        foreach (var login in game.World.Root.FindAll<SocialAuthorizationButton>())
            Assert.That(login.LoginButton.Object.Parent, Is.SameAs(login.Object));
    }

    [TestCase(1280, 720), TestCase(1920, 1080), TestCase(2560, 1080), TestCase(900, 900)]
    public void Settings_are_changed_by_hand_and_closed(int width, int height)
    {
        Game.World.Ui.Screen = new(width, height);
        var dialog = Game.Open<SettingsDialog>("settings/dialog");
        Game.Click("qualityLevelSelector");
        Game.Click("quality_low");
        Assert.That(Settings.Quality, Is.Zero);
        Assert.That(dialog.QualityLevelSelector.Caption.Value, Is.EqualTo("quality_low"));
        // The target lies a quarter of the way along the slider's own edge, so the expected 0.25
        // does not depend on the screen size.
        var slider = dialog.MusicVolumeSlider.Rect.Corners;
        Game.Drag("musicVolumeSlider", new(float.Lerp(slider.BottomLeft.X, slider.BottomRight.X, 0.25f), slider.Centre.Y));
        Assert.That(Settings.Music, Is.EqualTo(0.25f).Within(0.01f));
        Game.Click("close");
        Assert.That(dialog.Exists(), Is.False);
    }

    [Test]
    public void A_scenes_services_reach_what_is_opened_in_it_and_end_with_it()
    {
        Game.World.Scenes.Load("scenes/port");
        Game.Frames(2);
        Game.Click("openSettings");
        Game.Click("close");
        var port = Game.Find<PortScene>("port");
        // Loading the scene again has to end the first PortScene and leave one scene open, not
        // two.
        Game.World.Scenes.Load("scenes/port");
        Game.Frames(2);
        Assert.That((port.Exists(), Game.World.Scenes.Open.Count), Is.EqualTo((false, 1)));
    }

    [Test]
    public void A_logged_error_fails_the_test_where_it_happened()
    {
        Game.Open<SettingsDialog>("settings/dialog");
        // The error logged by the click's handler comes out of Game.Click as an exception, so a
        // test stops at the step that caused it.
        var fault = Assert.Throws<InvalidOperationException>(() => Game.Click("feedback"));
        Assert.That(fault!.Message, Does.Contain("There is no feedback dialog yet"));
    }

    [Test]
    public void A_shop_card_counts_down()
    {
        var card = Game.Open<ShopCard>("shop/card");
        card.Configure(new("gold_chest", ShopCategory.Soft, 5, RestockMinutes: 30));
        Game.Seconds(2.5);
        // 30 minutes are 1800 s; after 2.5 s there are 1797.5 left, shown as 29:58, so the begun
        // second still counts.
        Assert.That(card.PriceText.Value, Is.EqualTo("29:58"));
        Assert.That(card.MainCardImage.Sprite!.Key, Is.EqualTo("shop/card_soft"));
        var clicked = false;
        // Configuring the card again with the same product adds the handler. The click has to
        // reach it and also leave the button disabled.
        card.Configure(card.Product, _ => clicked = true);
        Game.Click("buyButton");
        Assert.That(clicked && !card.BuyButton.Interactable);
    }

    [Test]
    public void The_shop_scrolls_to_a_category()
    {
        var shop = Game.Open<ShopDialog>("shop/dialog");
        // The first five products are Soft and the other five Hard, so the first card of the
        // second container is chest5.
        shop.Fill(Enumerable.Range(0, 10).Select(i => new ShopProduct("chest" + i, i < 5 ? ShopCategory.Soft : ShopCategory.Hard, i)));
        shop.ShowCategory(ShopCategory.Hard);
        Game.Seconds(0.5);
        var card = shop.Containers[1].Object.Children[0].Rect!.Corners;
        Assert.That(card.BottomLeft.X, Is.EqualTo(shop.Strip.Rect.Corners.BottomLeft.X).Within(1));
        Assert.That(Game.Overflows(), Is.Empty);
    }

    [Test]
    public void Abilities_are_chosen_in_the_item_dialog()
    {
        var dialog = Game.Open<ItemUpgradeDialog>("items/upgrade_dialog");
        dialog.Init(levels: 10);
        Game.Click("abilitySelectButton");
        Assert.Throws<InvalidOperationException>(() => Game.Click("upgradeButton"), "the choice lies on top");
        Game.Click("secondAbilityPanel");
        Assert.That(dialog.Chosen, Is.False);
        // Ten levels give nine pairs, one fewer than the levels.
        Assert.That(dialog.AbilityPairsContainer.Object.Children.Length, Is.EqualTo(9));
    }

    [Test]
    public void Items_are_dragged_onto_the_deck_grid()
    {
        var grid = Game.Open<EquipmentGrid>("equipment/grid");
        grid.Init(3, 7);
        // A slot takes 64 with its gap, and the last gap of 4 falls away: 444 wide and 188 high.
        // Init therefore takes rows first, then columns.
        Assert.That(grid.SlotsGrid.Size, Is.EqualTo(new Vector2(7 * 64 - 4, 3 * 64 - 4)));
        var card = new SceneObject(Game.World, "cannon", Game.Screen);
        var rect = card.AddRect();
        (rect.Width, rect.Height, rect.Place) = (80, 80, Place.Parse("left bottom", null));
        card.Add<EquipmentItem>();
        var target = grid.Slots[9];
        Game.Drag("cannon", Headless.PointOf(target.Object));
        Assert.That(target.Item, Is.EqualTo("cannon"));
    }

    [Test]
    public void A_card_scrolls_its_list_or_is_lifted()
    {
        var list = new SceneObject(Game.World, "list", Game.Screen);
        var rect = list.AddRect();
        (rect.Stack, rect.FreeX, rect.Width, rect.Height, rect.Place) = (Stack.Row, true, 300, 100, Place.Parse("center", null));
        var scroll = list.Add<Scroll>();
        // Five cards of 100 in a list 300 wide leave 200 to scroll, enough for the drag of 80.
        for (var i = 0; i < 5; i++)
        {
            var card = new SceneObject(Game.World, "card" + i, list);
            card.AddRect().Width = 100;
            card.Add<EquipmentItem>();
        }
        var start = Headless.PointOf(Game.Find<SceneObject>("card1"));
        Game.Drag("card1", start - new Vector2(80, 5));
        Assert.That(scroll.At.X, Is.EqualTo(80).Within(0.1f), "a sideways drag belongs to the list");
        // This drag goes mostly upwards, so it lifts the card and the list stays where it was.
        Game.Drag("card2", start + new Vector2(0, 200));
        Assert.That(scroll.At.X, Is.EqualTo(80).Within(0.1f));
    }

    [TestCase(0), TestCase(40)]
    public void The_grid_can_lie_on_a_deck_in_the_world(float viewAngle)
    {
        var camera = new SceneObject(Game.World, "camera", Game.World.Root).Add<Camera>();
        (camera.Object.Position, camera.Object.Angles, camera.ViewAngle, camera.ViewHeight) = (new(0, 14, -15), new(39, 0, 0), viewAngle, 12);
        // At a scale of 1/64 the surface of 448 by 192 covers 7 by 3 world units, one for each
        // cell.
        var deck = new SceneObject(Game.World, "deck", Game.World.Root) { Position = new(0, 1.4f, 0), Angles = new(90, 90, 0), Scale = new(1 / 64f) };
        var surface = deck.Add<Surface>();
        (surface.Camera, surface.Rect.Width, surface.Rect.Height, surface.Rect.Pivot) = (camera, 448, 192, new(0.5f));
        var grid = Game.World.Templates.Copy<EquipmentGrid>("equipment/grid", deck);
        grid.Init(3, 7);
        Game.Frames(1);
        foreach (var slot in grid.Slots) Assert.That(Game.World.Ui.Hit(Headless.PointOf(slot.Object)), Is.EqualTo(slot.Object));
        // Seven columns reach 3.5 units to either side of the deck's middle, so the first slot's
        // centre lies about 3 along Z.
        Assert.That(grid.Slots[0].Object.WorldPosition.Z, Is.GreaterThan(2.5f), "columns run towards the stern");
    }

    [Test]
    public void A_ship_has_its_deck_grid()
    {
        var ship = Game.World.Templates.Copy<ShipObject>("ships/brig", Game.World.Root);
        ship.EquipmentGrid.CellSize = 0.5f;
        ship.EquipmentGrid.Init([(0, 0)], 3, 4, left: true);
        // Four columns of 0.5 are 2 wide, so the first centre is at -1 + 0.25 = -0.75; three rows
        // reach 0.75, and 0.75 - 0.25 = 0.5. With left false only Z changes its sign.
        Assert.That(ship.EquipmentGrid.Cell(0, 0).Position, Is.EqualTo(new Vector3(-0.75f, 0, 0.5f)));
        ship.EquipmentGrid.Init([(0, 0)], 3, 4, left: false);
        Assert.That(ship.EquipmentGrid.Cell(0, 0).Position, Is.EqualTo(new Vector3(-0.75f, 0, -0.5f)));
        ship.ShowUpgradeDecor(1, false);
        Assert.That(ship.Object.Find<Model>("sternLamp")!.Running, Is.False);
        Assert.That(ship.Object.Find<Model>("plainStern")!.Running, Is.True);
    }

    /// <summary>A battle must have the same result with and without a window, and at every frame rate.</summary>
    [TestCase(1 / 30f), TestCase(1 / 60f), TestCase(1 / 144f), TestCase(0.02f)]
    public void Clip_events_fall_on_the_same_steps_at_every_frame_rate(float frame)
    {
        var crew = Game.World.Templates.Copy<CrewBattleModel>("crew/musketeer", Game.World.Root);
        var events = crew.NormalModel.Object.Get<AnimationEvents>()!;
        crew.Animator.Show("AttackMelee");
        // Rounding up covers 1.5 s at each rate, for example 45 frames of 1/30 s or 75 of 0.02 s,
        // so step 30 is reached.
        Game.Frames((int)MathF.Ceiling(1.5f / frame), frame);
        // Seen pairs a step number with the event's name. If frames were counted instead, the
        // numbers would differ between the cases.
        Assert.That(events.Seen, Is.EqualTo(new[] { (10L, "melee"), (30L, "end") }), "the strike lasts its 20 steps");
    }
}
