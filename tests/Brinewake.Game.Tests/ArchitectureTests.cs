namespace Brinewake.Game.Tests;

public class ArchitectureTests
{
    [Test]
    public void NoStaticOutlivesAGame() => Assert.That(GameCode.Assemblies.SelectMany(Statics.ThatOutliveAGame), Is.Empty);
}
