/*
 * Starts the tutorial and, once the first speech can be clicked away, checks that there are
 * exactly four masts or rigs in the scene and that all their meshes are calm ones.
 */
namespace Brinewake.Game.Tests.Intro;

public class IntroCalmTests
{
    [Test]
    public void No_sail_is_full_while_Pip_misses_the_wind()
    {
        using var game = new PlayedGame();
        game.Start(seed: 1, withTutorial: true);
        game.Until(() => game.CanPress("nextButton"), "Pip");
        var rigs = game.World.Root.FindAll<Model>().Select(model => $"{model.Mesh}").Where(name => name.EndsWith("_masts") || name.EndsWith("_rig"));
        Assert.That(rigs, Has.Exactly(4).Items.And.All.StartsWith("calm/"));
    }
}
