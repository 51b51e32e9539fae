namespace Brinewake.Desktop.Tests;

/// <summary>The parts of the theme as a player uses them.</summary>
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
    public void AChoiceOpensWhereThereIsRoomAndClosesWithAPressElsewhere()
    {
        var choice = Game.Find<Dropdown>("choice");
        choice.Fill(["one", "two", "three"], 1);
        Game.Click("choice");
        Assert.That(choice.List.Corners.TopLeft.Y, Is.LessThan(choice.Rect.Corners.BottomLeft.Y), "below");
        Game.Click("switchOn");
        Assert.That(choice.IsOpen, Is.False);
        choice.Rect.Offset = new(choice.Rect.Offset.X, -1000);
        Game.Click("choice");
        Assert.That(choice.List.Corners.BottomLeft.Y, Is.GreaterThan(choice.Rect.Corners.TopLeft.Y), "above, at the foot of the screen");
        Game.Click("three");
        Assert.That((choice.IsOpen, choice.Value, choice.Caption.Value), Is.EqualTo((false, 2, "three")));
    }

    [Test]
    public void ALongLabelStaysInsideItsButton()
    {
        var save = Game.Screen.FindAll<Text>().First(text => text.Capitals && text.Object.Parent!.Get<Button>() != null);
        save.Value = "An unusually long translation";
        Game.Frames(1);
        Assert.That(save.Rect.Size.X, Is.LessThanOrEqualTo(save.Object.Parent!.Rect!.Size.X - 47.9f));
        Assert.That(save.FittedSize, Is.EqualTo(save.MinSize));
    }
}
