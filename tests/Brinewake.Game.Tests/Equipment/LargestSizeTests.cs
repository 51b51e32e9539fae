/*
 * Plays the game at the largest interface size and checks that buttons and counters stay clear of
 * each other. The set-up brings the player home before it raises the size, and each test then
 * opens what it needs. Covering is judged in two ways: by asking the hand what lies over a button,
 * or by comparing the bounds of named elements through Overlaps.
 */
namespace Brinewake.Game.Tests.Equipment;

/// <summary>With the largest interface size there is less space for everything.</summary>
public class LargestSizeTests
{
    readonly PlayedGame game = new();

    [SetUp]
    public void ComeHome()
    {
        game.Start(seed: 1);
        game.ComeHome();
        game.World.Ui.Size = SettingsData.LargestInterface;
        game.Pass(seconds: 0.1);
    }

    [TearDown]
    public void Leave() => game.Dispose();

    /// <summary>A new player has nothing to clear yet, so that button is closed.</summary>
    [Test]
    public void Nothing_covers_the_ways_from_the_deck()
    {
        game.Press("openEquipmentButton");
        var hand = new Hand(game.World);
        // The buttons are only looked up, not pressed. Polling tolerates a button that appears
        // late or is covered for a moment; the name is passed along to tell which one the wait was
        // for.
        foreach (var way in new[] { "shipChangeButton", "openGearButton", "saveButton", "clearButton" })
            game.Until(() => hand.Find(way) is { } button && hand.CoverOf(button) == null, way);
    }

    [TestCase(1920, 1080), TestCase(1280, 1024)]
    public void No_button_of_the_harbour_lies_over_another(int width, int height)
    {
        game.World.Ui.Screen = new(width, height);
        game.Pass(seconds: 0.1);
        Assert.That(Overlaps(game.World.Root,
            "achievementsButton", "shipSlotsScrollPanel", "mapButtonRT", "editButtonRT", "openEquipmentButton", "skirmishLeagueButton",
            "gameModesButton", "battleButton"), Is.Empty);
    }

    [Test]
    public void A_tall_window_leaves_the_counters_alone()
    {
        game.Press("tasksButton");
        game.Until(() => LobbyUI.Instance.DialogController.CurrentDialog is { IsOpened: true }, "the tasks");
        game.Pass(seconds: 1);
        Assert.That(Overlaps(game.World.Root, "hardCashResourceContainer", "close"), Is.Empty);
        // Several chests share this type, so the press goes to a point on the last one in use and
        // not to a name.
        game.Press(Hand.PointOf(game.World.Root.FindAll<DailyTasksMilestoneButton>().Last(chest => chest.Object.InUse).Object));
        game.Pass(seconds: 0.1);
        Assert.That(game.World.Root.Find<DailyTasksMilestoneHintPanel>()!.Object.Active);
        Assert.That(Overlaps(game.World.Root, "hardCashResourceContainer", "hintPanel"), Is.Empty);
    }

    /// <summary>
    /// Returns one text per overlapping ordered pair, so a single overlap shows up twice, as "a and
    /// b" and as "b and a". A name that is not found, or an element without a Rect, throws instead
    /// of passing unnoticed.
    /// </summary>
    static IEnumerable<string> Overlaps(SceneObject within, params string[] names)
    {
        var parts = names.Select(name => (name, within.Find<SceneObject>(name)!.Rect!.Corners.Bounds)).ToArray();
        return from one in parts from other in parts where one != other && Overlap(one.Bounds, other.Bounds) select $"{one.name} and {other.name}";
    }

    /// <summary>
    /// The comparisons are strict, so touching edges do not count: with x from 0 to 10 and from 10
    /// to 20, 10 &lt; 10 is false and there is no overlap.
    /// </summary>
    static bool Overlap((Vector2 Low, Vector2 High) one, (Vector2 Low, Vector2 High) other) =>
        one.Low.X < other.High.X && other.Low.X < one.High.X && one.Low.Y < other.High.Y && other.Low.Y < one.High.Y;
}
