namespace Brinewake.Tests;

public class ArchitectureTests
{
    [Test]
    public void NoStaticOutlivesAGame() => Assert.That(Statics.ThatOutliveAGame(typeof(Core.GameContent).Assembly), Is.Empty);
}
