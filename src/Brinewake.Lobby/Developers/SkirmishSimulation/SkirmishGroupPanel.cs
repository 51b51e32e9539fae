/*
 * Mirrors a group's builds as panels, where the panel at an index shows the group's build at that
 * index. Init must run while the group is still empty, since it does not read builds that are
 * already there.
 */
namespace Brinewake.Lobby.Developers.SkirmishSimulation;

public sealed class SkirmishGroupPanel : Component
{
    readonly List<SkirmishBuildPanel> panels = [];

    public required Text band;
    public required Template<SkirmishBuildPanel> buildPanelTemplate;
    public required SceneObject container;

    public void Init(SkirmishBuildsGroup group)
    {
        band.Value = string.Format("{0} - {1}", group.MinRating, group.MaxRating);
        group.onBuildAdded += Add;
        // The panel stays and takes over the new build, so no index moves.
        group.onBuildReplaced += (place, build) => panels[place].Init(build);
        group.onBuildRemoved += Remove;
    }

    void Add(SkirmishBuild build)
    {
        var panel = buildPanelTemplate.Copy(container);
        panel.Init(build);
        panels.Add(panel);
    }

    void Remove(int place)
    {
        panels[place].Object.Destroy();
        panels.RemoveAt(place);
    }
}
