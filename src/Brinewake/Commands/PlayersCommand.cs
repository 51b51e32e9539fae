/*
 * Lists the players stored in the data folder and can first switch this device to another one. Run
 * opens a GameSession, exchanges players if `--take` is given, and then prints the stored
 * profiles, so the list is read after the exchange.
 */
using System.Globalization;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>Recovers a player whom this installation no longer knows, for example after its preferences were lost.</summary>
sealed class PlayersCommand : ICommand
{
    public string Name => "players";
    public string Usage => "[--data FOLDER] [--take NUMBER]";
    public string Help => "lists the players kept on this machine; --take goes on with another one, and back in the same way";

    public int Run(string[] arguments)
    {
        using var session = GameSession.Open(arguments);
        if (session?.Server is not { } server) return 1;
        // Exchange is only called if the text is a number; text that can't be parsed and a refused
        // exchange end with the same message.
        if (arguments.Option("--take") is { } wanted
            && !(long.TryParse(wanted, CultureInfo.InvariantCulture, out var number) && server.Exchange(Utils.GetDeviceId(true), number)))
        {
            Console.Error.WriteLine($"There is no player {wanted}.");
            return 1;
        }
        GameDataLoader.Instance.CheckDataIsLoaded();
        if (server.Players.All(one => one.Profile == null)) Console.WriteLine("Nobody has played here yet.");
        // Players without a stored profile are skipped, since there is nothing to describe.
        foreach (var (player, document) in server.Players)
            if (document != null) Console.WriteLine($"{player,4}  {Describe(ServerSimulator.GetProfileFromString(document).profile)}");
        return 0;
    }

    static string Describe(ServerProfileData player) => $"{player.name}, level {player.level}, {player.ships.Length} ships";
}
