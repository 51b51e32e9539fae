/*
 * Switches between sets of canvas groups that are found by id, with exactly one set as the current
 * one. At creation all sets are hidden and the first is shown. Both ways of switching end a
 * running fade before they look at the current id, and do nothing if the id is unknown or already
 * current.
 */
namespace Brinewake.Lobby.Animations;

/// <summary>Shows one of several groups of elements, with or without a fade between them.</summary>
public sealed class CanvasGroupSwapper : Component
{
    public sealed class CanvasGroups
    {
        public string groupID = "";
        public Group[] canvasGroups = [];
        public string ID => groupID;

        internal void Show(float alpha)
        {
            foreach (var group in canvasGroups) (group.Alpha, group.Object.Active) = (alpha, true);
        }

        internal void Hide()
        {
            foreach (var group in canvasGroups) group.Object.Active = false;
        }
    }

    readonly Dictionary<string, CanvasGroups> canvasGroupsDictionary = [];
    Tween? fading;
    string currentGroupID = "", nextGroupID = "";

    public CanvasGroups[] canvasGroups = [];

    protected override void OnCreated()
    {
        foreach (var groups in canvasGroups)
        {
            // If two sets share an id, the first one is kept.
            canvasGroupsDictionary.TryAdd(groups.ID, groups);
            groups.Hide();
        }
        if (canvasGroups.Length == 0) return;
        currentGroupID = canvasGroups[0].ID;
        canvasGroups[0].Show(1);
    }

    public void InstantEnable(string groupID)
    {
        // Must come before the comparison, because the end of a fade changes currentGroupID.
        EndFading();
        if (groupID == currentGroupID || !canvasGroupsDictionary.TryGetValue(groupID, out var next)
            || !canvasGroupsDictionary.TryGetValue(currentGroupID, out var current))
            return;
        current.Hide();
        next.Show(1);
        currentGroupID = groupID;
    }

    public void LerpEnable(string groupID, float time)
    {
        // A repeated request lets the running fade go on instead of jumping to its end.
        if (fading is { Done: false } && groupID == nextGroupID) return;
        EndFading();
        if (groupID == currentGroupID || !canvasGroupsDictionary.TryGetValue(groupID, out var next)
            || !canvasGroupsDictionary.TryGetValue(currentGroupID, out var current))
            return;
        nextGroupID = groupID;
        next.Show(0);
        fading = Tween(0, 1, time, progress =>
        {
            // The two opacities add up to 1: at progress 0.25 the old set has 0.75 and the new one
            // 0.25.
            current.Show(1 - progress);
            next.Show(progress);
        }).Then(() =>
        {
            current.Hide();
            currentGroupID = groupID;
        });
    }

    /// <summary>Otherwise a half-faded group would stay visible beside the next one.</summary>
    void EndFading()
    {
        fading?.Complete();
    }
}
