/*
 * Keeps up to ten builds of one rating band and offers them as opponents. TryAddBuild decides
 * whether a build gets in, and from then on its streak event leads to OnStreakCounterChanged,
 * which removes it when the streak reaches 10. Each change raises an event, so a listener can keep
 * a parallel list by index.
 */
namespace Brinewake.Lobby.Developers.SkirmishSimulation;

/// <summary>The builds in one band of ratings.</summary>
public sealed class SkirmishBuildsGroup(int minRating, int maxRating)
{
    const int BuildsLimit = 10, BuildWinStreakLimit = 10;

    readonly List<SkirmishBuild> builds = [];

    public float MinRating { get; } = minRating;
    public float MaxRating { get; } = maxRating;
    public IReadOnlyList<SkirmishBuild> Builds => builds;

    public event Action<SkirmishBuild>? onBuildAdded;
    public event Action<int, SkirmishBuild>? onBuildReplaced;
    public event Action<int>? onBuildRemoved;

    /// <summary>
    /// The upper end is exclusive, so rating 100 belongs to the band from 100 to 200, not to the
    /// one below.
    /// </summary>
    public bool Holds(int rating) => MinRating <= rating && rating < MaxRating;

    /// <summary>Players do not fight their own builds.</summary>
    public SkirmishBuild? GetOpponentFor(PlayerData player)
    {
        var others = builds.FindAll(build => build.playerId != player.Id);
        return others.Count == 0 ? null : others[World.Current.Random.Engine.Range(0, others.Count)];
    }

    public bool TryAddBuild(SkirmishBuild build)
    {
        // A group holds at most one build per player and power, even if his rating has changed
        // since.
        if (builds.Exists(other => other.playerId == build.playerId && other.power == build.power)) return false;
        if (builds.Count < BuildsLimit)
        {
            builds.Add(build);
            onBuildAdded?.Invoke(build);
        }
        else
        {
            // A full group gives up only a build marked by its defeats; without one the new build
            // is refused.
            var place = builds.FindIndex(other => other.needDelete);
            if (place < 0) return false;
            builds[place].onStreakCounterChanged -= OnStreakCounterChanged;
            builds[place] = build;
            onBuildReplaced?.Invoke(place, build);
        }
        build.onStreakCounterChanged += OnStreakCounterChanged;
        return true;
    }

    /// <summary>Removes a build that nobody can beat, since it would frustrate players.</summary>
    void OnStreakCounterChanged(SkirmishBuild build)
    {
        // A new build starts with a streak of 1, so nine wins without a defeat are enough.
        if (build.streakCounter < BuildWinStreakLimit || builds.IndexOf(build) is not (>= 0 and var place)) return;
        builds.RemoveAt(place);
        build.onStreakCounterChanged -= OnStreakCounterChanged;
        // Raised after the removal, so a listener that reads Builds sees the new state.
        onBuildRemoved?.Invoke(place);
    }
}
