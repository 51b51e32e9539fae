/*
 * Raises a counter in the player's profile in an endless loop and reports each step on the
 * console. Nothing draws the world, so RunUntil has to advance its frames whenever the code waits
 * for the lobby or the server. The lines "found N" and "changed N" let a caller compare the stored
 * counter with the changes made before the program ended.
 */
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>Simulates a player who makes changes all the time. Tests kill the program at random moments and check that nothing is lost.</summary>
sealed class SaveTrialCommand : ICommand
{
    const string Counter = "trial";

    public string Name => "save-trial";
    public string Usage => "[--data FOLDER]";
    public string Help => "changes the player's profile over and over without a window, until it is ended";

    public int Run(string[] arguments)
    {
        if (arguments.Option("--data") == null) throw new BadOptionException("State a folder with --data, since the player in it is changed.");
        using var session = GameSession.Open(arguments);
        if (session == null) return 1;
        var world = session.World;
        session.Start();
        GameSession.LeaveOutTutorial();
        RunUntil(world, () => world.Scenes.Open is [{ Name: "LobbyScene" }, ..]);
        // -1 means that no answer has come yet. A profile without the counter gives 0, so the wait
        // below ends in that case too.
        var count = -1;
        ServerConnection.Instance.GetProfileAdditionalData([Counter], data => count = int.Parse(data.GetValueOrDefault(Counter, "0")));
        RunUntil(world, () => count >= 0);
        Console.WriteLine($"found {count}");
        while (true)
        {
            count++;
            ServerConnection.SetProfileAdditionalData(new Dictionary<string, string> { [Counter] = $"{count}" });
            Console.WriteLine($"changed {count}");
            RunUntil(world, () => !ServerConnection.IsBusy);
        }
    }

    static void RunUntil(World world, Func<bool> condition)
    {
        // The condition is checked before each frame, so nothing advances if it already holds.
        // There is no time limit.
        while (!condition())
        {
            world.Frame(World.StepSeconds);
            Thread.Yield();
        }
    }
}
