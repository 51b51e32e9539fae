/*
 * Starts one seeded game with the developers' workshop attached, gathers the names of the buttons
 * under CheatsManager that begin with "cheat_", and presses them in turn, coming home after each.
 */
using Brinewake.Lobby.Developers.Cheating;

namespace Brinewake.Game.Tests.Developers;

public class CheatTests
{
    [Test]
    public void The_game_goes_on_after_each_cheat()
    {
        using var game = new PlayedGame();
        game.Start(seed: 1);
        var workshop = new Workshop(game.World, new PlainSheets(), _ => "") { IsGame = true };
        workshop.Begin();
        Device.Current.IsForDevelopers = true;
        game.ComeHome();
        // The names are copied into an array before the first press, so the loop does not search
        // the tree while cheats change it.
        string[] cheats = [.. game.World.Root.Find<CheatsManager>()!.Object.FindAll<Button>()
            .Select(button => button.Object.Name).Where(name => name.StartsWith("cheat_", StringComparison.Ordinal))];
        foreach (var cheat in cheats)
        {
            game.Press("cheatsButton");
            game.Press(cheat);
            game.Pass(1);
            game.ComeHome();
        }
    }
}
