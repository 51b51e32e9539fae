/*
 * Checks the hint window that stands beside a target: where it is placed, what closes it and when
 * its offered action runs. Explain opens the window and makes a target of 100 by 60, which ShowAt
 * moves and explains. Positions and closing are worked out as frames pass, so the tests run some
 * frames between an action and its check.
 */
namespace Brinewake.Game.Tests.Hints;

public class HintTests : GameTest
{
    PopupHintWindow hint = null!;
    Rect target = null!;

    [SetUp]
    public void Explain()
    {
        hint = Game.Open<PopupHintWindow>("common/tooltip");
        target = new SceneObject(World, "Target", Game.Screen).AddRect();
        (target.Place, target.Width, target.Height) = (Place.Parse("left bottom", null), 100, 60);
    }

    /// <summary>
    /// The priority is set after Show, and the two frames that follow let the window take its place
    /// by it.
    /// </summary>
    void ShowAt(float x, float y, PopupHintWindow.PositionPriority priority = PopupHintWindow.PositionPriority.None)
    {
        target.Offset = new(x, y);
        hint.Show("A title", "A few words about it", target, null, "", false);
        hint.positionPriority = priority;
        Game.Frames(2);
    }

    /// <summary>
    /// The hint goes to the side with more room: below a target near the top, above one near the
    /// bottom. At 910, 510 the target's centre is 960, 540, the very middle, and the hint goes
    /// left. A priority overrides this choice.
    /// </summary>
    [TestCase(900, 1000, PopupHintWindow.PositionPriority.None, "below")]
    [TestCase(900, 20, PopupHintWindow.PositionPriority.None, "above")]
    [TestCase(910, 510, PopupHintWindow.PositionPriority.None, "left")]
    [TestCase(100, 500, PopupHintWindow.PositionPriority.None, "right")]
    [TestCase(900, 500, PopupHintWindow.PositionPriority.Up, "above")]
    [TestCase(100, 500, PopupHintWindow.PositionPriority.Vertical, "above")]
    public void It_stands_beside_its_target_towards_the_middle(float x, float y, PopupHintWindow.PositionPriority priority, string side)
    {
        ShowAt(x, y, priority);
        var (mine, its) = (hint.Rect.Corners, target.Corners);
        // Y grows upwards. The vertical sides are tested first, so a hint that is both below and
        // to the left counts as below. An overlap gives "over it", which no case expects.
        var found = mine.TopLeft.Y < its.BottomLeft.Y
            ? "below" : mine.BottomLeft.Y > its.TopLeft.Y ? "above"
                : mine.TopRight.X < its.TopLeft.X ? "left" : mine.TopLeft.X > its.TopRight.X ? "right" : "over it";
        Assert.That(found, Is.EqualTo(side));
    }

    [Test]
    public void At_a_corner_it_stays_inside_the_screen()
    {
        // The target reaches 1920 by 1080 here, the screen's upper right corner. A top edge at
        // 1065 means that the hint keeps 15 away from the border.
        ShowAt(1820, 1020);
        Game.Seconds(0.3);
        Assert.That((hint.Rect.Corners.TopRight.Y, hint.canvasGroup.Alpha), Is.EqualTo((1065f, 1f)));
    }

    [Test]
    public void It_follows_its_target_and_goes_with_it()
    {
        ShowAt(900, 1000);
        var before = hint.Rect.Corners.Centre;
        target.Offset = new(700, 1000);
        Game.Frames(2);
        Assert.That(hint.Rect.Corners.Centre.X, Is.EqualTo(before.X - 200).Within(1));
        target.Object.Active = false;
        Game.Frames(2);
        Assert.That(hint.Object.Active, Is.False);
    }

    /// <summary>
    /// The cards are 100 wide. After 60 a part of the first one can still be seen, after 160 it has
    /// left the list and the hint must go.
    /// </summary>
    [TestCase(60, true), TestCase(160, false)]
    public void It_goes_with_what_is_scrolled_away(float way, bool stays)
    {
        var list = new SceneObject(World, "List", Game.Screen).AddRect();
        (list.Stack, list.FreeX, list.Width, list.Height, list.Place) = (Stack.Row, true, 300, 100, Place.Parse("center", null));
        for (var card = 0; card < 9; card++) new SceneObject(World, $"Card{card}", list.Object).AddRect().Width = 100;
        var scroll = list.Object.Add<Scroll>();
        // Lays out the row, so that the first card has its place before the hint is tied to it.
        Game.Frames(1);
        hint.Show("A", "b", list.Object.Children[0].Rect!, null, "", false);
        Game.Frames(2);
        scroll.At = new(way, 0);
        Game.Frames(2);
        Assert.That(hint.Object.Active, Is.EqualTo(stays));
    }

    [Test]
    public void A_press_elsewhere_closes_it_and_a_press_on_it_acts()
    {
        var (hidden, acted, clicks) = (0, 0, 0);
        // Counts clicks on the interface as a whole. The total of 1 at the end shows that the
        // press at 10, 10 only closed the hint and that the button's press was a single click.
        World.Ui.Clicked += _ => clicks++;
        ShowAt(900, 500);
        hint.HideCallback = () => hidden++;
        Press(new(10, 10));
        Assert.That((hint.Object.Active, hidden), Is.EqualTo((false, 1)));
        hint.Show("A", "b", target, () => acted++, "", true);
        Game.Frames(2);
        Press(Headless.PointOf(hint.contextButton.Object));
        // hidden is still 1 after the second closing, so a HideCallback does not outlive the
        // showing it was set for.
        Assert.That((hint.Object.Active, hidden, acted, clicks), Is.EqualTo((false, 1, 1, 1)));
        ShowAt(900, 500);
        Press(Headless.PointOf(hint.Object));
        Assert.That(acted, Is.EqualTo(1), "what an earlier one offered is forgotten");
    }

    [TestCase(0, 1), TestCase(1, 0)]
    public void Only_the_main_mouse_button_accepts_what_it_offers(int button, int accepted)
    {
        var acted = 0;
        target.Offset = new(900, 500);
        hint.Show("A", "b", target, () => acted++, "", true);
        Game.Frames(3);
        // The click is aimed at the title, not at the button: the main mouse button accepts the
        // offer anywhere on the hint, while the other one merely closes it.
        Game.Hand.Click(Headless.PointOf(hint.title.Object), button);
        Game.Frames(2);
        Assert.That((hint.Object.Active, acted), Is.EqualTo((false, accepted)));
    }

    [Test]
    public void By_keys_its_button_acts_and_whoever_goes_on_to_something_else_closes_it()
    {
        var acted = 0;
        var other = new SceneObject(World, "Other", Game.Screen).AddRect();
        (other.Place, other.Width, other.Height, other.Offset) = (Place.Parse("left bottom", null), 100, 60, new(1500, 500));
        other.Object.Add<Button>();
        // So near the lower edge the hint stands above its target, which is why Key.Up leads to
        // its button.
        target.Offset = new(900, 20);
        World.Ui.SetFocus(target.Object.Add<Button>());
        Offer();
        Type(Key.Up, Key.Enter);
        Assert.That((hint.Object.Active, acted), Is.EqualTo((false, 1)));
        World.Ui.SetFocus(target.Object.Get<Button>());
        Offer();
        // Moves the focus to the other button instead of into the hint. That closes the hint
        // without running its action, so acted stays at 1.
        Type(Key.Right);
        Assert.That((hint.Object.Active, acted, World.Ui.Focus), Is.EqualTo((false, 1, other.Object.Get<Button>())));

        void Offer()
        {
            hint.Show("A", "b", target, () => acted++, "", true);
            Game.Frames(3);
        }

        void Type(params Key[] keys)
        {
            foreach (var key in keys) World.Ui.Type(key);
            Game.Frames(2);
        }
    }

    [Test]
    public void A_second_click_or_key_closes_what_the_first_has_opened([Values] bool byKey, [Values(0, 4)] int frames)
    {
        var opener = target.Object.Add<Button>();
        // The handler calls Show on every click, so the closing on the second one has to come from
        // the window itself.
        opener.Clicked += () => hint.Show("A", "b", target, null, "", false);
        target.Offset = new(900, 20);
        World.Ui.Move(Headless.PointOf(target.Object));
        World.Ui.SetFocus(opener);
        foreach (var isOpen in new[] { true, false, true })
        {
            if (byKey) World.Ui.Type(Key.Enter);
            else World.Ui.Press();
            Game.Frames(frames);
            World.Ui.Release();
            Game.Frames(4);
            Assert.That(hint.Object.Active, Is.EqualTo(isOpen));
        }
    }

    void Press(Vector2 point)
    {
        World.Ui.Move(point);
        World.Ui.Press();
        Game.Frames(1);
        World.Ui.Release();
        Game.Frames(1);
    }

    [Test]
    public void It_goes_with_what_a_dialog_covers_and_may_come_with_the_dialog()
    {
        ShowAt(900, 500);
        GlobalEventManager.SendEvent(GlobalEvents.DialogOpened, Dialog.Shop);
        Assert.That(hint.Object.Active, Is.False);
        // No frame passes between this Show and the event, which is how a hint that belongs to the
        // new dialog is told from one the dialog covers.
        hint.Show("A", "b", target, null, "", false);
        GlobalEventManager.SendEvent(GlobalEvents.DialogOpened, Dialog.Shop);
        Assert.That(hint.Object.Active);
    }

    [Test]
    public void It_goes_by_itself_when_told_to()
    {
        // The hint is still hidden, so this must have no effect: a second later it is open all the
        // same.
        hint.SetAutohide(0.1f);
        ShowAt(900, 500);
        Game.Seconds(1);
        Assert.That(hint.Object.Active, "a hidden one takes no orders");
        hint.SetAutohide(1);
        // 0.9 seconds are within the limit of 1, and the next 0.7 make 1.6 and pass it.
        Game.Seconds(0.9);
        Assert.That(hint.Object.Active);
        Game.Seconds(0.7);
        Assert.That(hint.Object.Active, Is.False);
    }

    [Test]
    public void It_knows_what_it_shows()
    {
        ShowAt(900, 500);
        Assert.That((hint.CompareTarget(target), hint.CompareIdFromTitleAndDescription("A title", "A few words about it"),
            hint.CompareIdFromHintId("resourse_tips_not_enough")), Is.EqualTo((true, true, false)));
        // Takes effect without a frame in between, and a hidden hint no longer matches even what
        // it showed last.
        hint.FastHide();
        Assert.That((hint.CompareTarget(target), hint.CompareIdFromTitleAndDescription("A title", "A few words about it")),
            Is.EqualTo((false, false)));
    }
}
