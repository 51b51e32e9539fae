using Brinewake.GameServer;
using Brinewake.GameServer.Storage;
using Brinewake.Program.Rivals;

namespace Brinewake.Benchmarks.Careers;

/// <summary>Finds league opponents as the game and its server do.</summary>
sealed class Opponents(string folder) : IDisposable
{
    const int Player = 1;

    readonly Store store = new(new ServerOptions { Folder = folder, TablesFolder = folder, AuthoredBuilds = [.. Rival.Read().Select(rival => rival.Build)] });

    /// <summary>Nobody, where the pool has none: then the rules make one.</summary>
    public Build? Find(string league)
    {
        UserProfile.SkirmishLeagueData = new SkirmishLeagueData { templateId = league };
        var search = ServerConnection.SearchForSkirmish(false);
        return store.FindBuild(Player, search.mmID, search.baseRating - search.offsetBottom, search.baseRating + search.offsetTop, search.power, search.dontTouchPreviousEnemies);
    }

    /// <summary>In the world that is to see the battle.</summary>
    public static ProfileData Profile(Build build) =>
        ServerDataConverter.CreateEnemyFromMatchMakingData(build.Id, build.Name, "", build.Packed, build.Rating, MMGamemode.Skirmish)!;

    public void Dispose() => store.Dispose();
}
