using Brinewake.GameServer;
using Brinewake.GameServer.Storage;
using Brinewake.Program.Rivals;

namespace Brinewake.Benchmarks.Careers;

/// <summary>Finds league opponents as the game and its server do.</summary>
sealed class Opponents(string folder) : IDisposable
{
    const int Player = 1;

    readonly Store store =
        new(new ServerOptions { Folder = folder, TablesFolder = folder, AuthoredBuilds = [.. Rival.Read().Select(rival => rival.Build)] });

    /// <summary>Nobody, where the pool has none: then the rules make one.</summary>
    /// <param name="toReach">The rating to which somebody from below has to catch up.</param>
    public Build? Find(string league, out int? toReach)
    {
        UserProfile.SkirmishLeagueData = new SkirmishLeagueData { templateId = league };
        toReach = null;
        if (Find(ServerConnection.SearchForSkirmish(false)) is { } found) return found;
        var search = ServerConnection.SearchBelow(false);
        toReach = search.baseRating;
        return Find(search);
    }

    Build? Find(QuickMMFindRequest search) =>
        store.FindBuild(Player, search.mmID, search.baseRating - search.offsetBottom, search.baseRating + search.offsetTop, search.power,
            search.dontTouchPreviousEnemies);

    /// <summary>In the world that is to see the battle.</summary>
    /// <param name="rating">To which he has to catch up, if he was found below it.</param>
    public static ProfileData Profile(Build build, int? rating)
    {
        var enemy = ServerDataConverter.CreateEnemyFromMatchMakingData(build.Id, build.Name, "", build.Packed, build.Rating, MMGamemode.Skirmish)!;
        if (rating is { } reached) UsualProgress.CatchUp(enemy, reached);
        return enemy;
    }

    public void Dispose() => store.Dispose();
}
