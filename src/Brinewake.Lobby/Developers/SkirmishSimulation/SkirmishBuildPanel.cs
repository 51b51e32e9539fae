/*
 * Shows one build and keeps its streak up to date. Init may be called again with another build,
 * and the panel then listens to the new one only.
 */
namespace Brinewake.Lobby.Developers.SkirmishSimulation;

public sealed class SkirmishBuildPanel : Component
{
    SkirmishBuild? build;

    public required Text playerId, power, rating, series;

    public void Init(SkirmishBuild next)
    {
        build?.onStreakCounterChanged -= ShowSeries;
        build = next;
        build.onStreakCounterChanged += ShowSeries;
        (playerId.Value, power.Value, rating.Value) = ($"{build.playerId}", $"{build.power}", $"{build.rating}");
        ShowSeries(build);
    }

    /// <summary>
    /// A streak of -5 reads "-5 (del)".
    /// </summary>
    void ShowSeries(SkirmishBuild shown) => series.Value = string.Format("{0}{1}", shown.streakCounter, shown.needDelete ? " (del)" : "");

    /// <summary>
    /// Otherwise the build would go on calling a destroyed panel.
    /// </summary>
    protected override void OnDestroyed() => build?.onStreakCounterChanged -= ShowSeries;
}
