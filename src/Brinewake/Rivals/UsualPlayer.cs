using System.Globalization;
using Brinewake.Program.Sheets;

namespace Brinewake.Program.Rivals;

/// <summary>
/// What a simulated player owns when he reaches a level: one row of developers/UsualPlayers.tsv. With these players, and not with perfect decks, the
/// command "simulate" finds out how hard opponents are for those who meet them.
/// </summary>
/// <param name="Name">His fighting style, numbered.</param>
/// <param name="Stages">The campaign stages that he meets for the first time on this level.</param>
/// <param name="Fleet">His ships, first the one that he usually fights with, see <see cref="MMBuildsPacker"/>.</param>
sealed record UsualPlayer(string Name, int Level, int Rating, string[] Stages, string Fleet)
{
    const string Columns = "player\tlevel\trating\tstages\tfleet";

    public string Style => Name.TrimEnd([.. "0123456789"]);

    static string File(bool areVeterans) => Path.Combine(Folders.Content, "developers", areVeterans ? "Veterans.tsv" : "UsualPlayers.tsv");

    /// <param name="areVeterans">Those of later months instead, who have no campaign before them.</param>
    public static UsualPlayer[] Read(bool areVeterans = false)
    {
        if (Folders.Repository == null)
            throw new BadDataException("The players who fight these battles are not part of a published game. Start the command in the game's repository.");
        return [.. System.IO.File.ReadLines(File(areVeterans)).Skip(1).Select(line => line.Split('\t')).Select(cells =>
            new UsualPlayer(cells[0], Number(cells[1]), Number(cells[2]), cells[3].Split(' '), cells[4]))];
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    public static void Write(IEnumerable<UsualPlayer> players, bool areVeterans = false) =>
        System.IO.File.WriteAllLines(File(areVeterans), players.Select(player =>
            string.Join('\t', player.Name, player.Level, player.Rating, string.Join(' ', player.Stages), player.Fleet)).Prepend(Columns));

    /// <summary>Everybody at this level, or at the highest one that he reached.</summary>
    public static UsualPlayer[] At(int level, IEnumerable<UsualPlayer> all) =>
        [.. all.GroupBy(player => player.Name).Select(one => one.Last(player => player.Level <= level))];

    /// <summary>Everybody when he first meets this stage of the campaign, or at his highest level if he has not come that far.</summary>
    public static UsualPlayer[] Before(string stage, IEnumerable<UsualPlayer> all) =>
        [.. all.GroupBy(player => player.Name).Select(one => one.FirstOrDefault(player => player.Stages.Contains(stage)) ?? one.Last())];

    /// <summary>Must be called in the world of the battle.</summary>
    /// <param name="ship">The one that fights.</param>
    public ProfileData Profile(int ship = 0)
    {
        var profile = ServerDataConverter.CreateEnemyFromMatchMakingData("", Name, "", Fleet, Rating, MMGamemode.Skirmish)
            ?? throw new BadDataException("The tables have changed too much for the usual players. Run the benchmark UsualPlayers.");
        // The opponent's ships are numbered as well.
        profile.shipyard = [.. profile.ships.Select((own, place) => own.id = $"own{place}")];
        (profile.level, profile.activeShip) = (Level, profile.ships[ship].id);
        return profile;
    }

    public int Ships => Fleet.Split('|')[0].Split('&').Length;
}
