using Brinewake.GameServer;
using Brinewake.GameServer.Storage;
using Brinewake.Program.Rivals;

namespace Brinewake.Benchmarks.Careers;

/// <summary>Finds league opponents in the same way as the game and its server.</summary>
sealed class Opponents(string folder) : IDisposable
{
    const int Player = 1;

    readonly Store store = new(new ServerOptions { Folder = folder, AuthoredBuilds = [.. Rival.InLeagues(Rival.Read())] });
    int fights;

    /// <summary>Returns null if the pool has no opponent; the rules then generate one.</summary>
    /// <param name="toReach">The rating up to which an opponent with a lower rating is strengthened, otherwise null.</param>
    public Build? Find(string league, out int? toReach)
    {
        UserProfile.SkirmishLeagueData = new SkirmishLeagueData { templateId = league };
        toReach = null;
        if (Find(ServerConnection.SearchForSkirmish(false)) is { } found) return found;
        if (LastLeagueOpponent.IsMetAt(UserProfile.Instance.skirmishRating)) return null;
        var search = ServerConnection.SearchBelow(false);
        toReach = search.baseRating;
        return Find(search);
    }

    Build? Find(QuickMMFindRequest search)
    {
        var found = store.FindBuild(Player, search.mmID, search.baseRating - search.offsetBottom, search.baseRating + search.offsetTop, search.power,
            search.dontTouchPreviousEnemies);
        // Otherwise he would wait to be fought.
        if (found != null) store.CountFight(Player, ++fights, found.Id, won: false);
        return found;
    }

    /// <summary>Must be called in the world of the battle.</summary>
    /// <param name="rating">The rating up to which the opponent is strengthened, or null.</param>
    public static ProfileData Profile(Build build, int? rating)
    {
        var enemy = ServerDataConverter.CreateEnemyFromMatchMakingData(build.Id, build.Name, "", build.Packed, build.Rating, MMGamemode.Skirmish)!;
        if (rating is { } reached) UsualProgress.CatchUp(enemy, reached);
        return enemy;
    }

    public void Dispose() => store.Dispose();
}
