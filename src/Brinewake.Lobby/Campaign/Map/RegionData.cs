using Line = Brinewake.Engine.Space.Line;

namespace Brinewake.Lobby.Campaign.Map;

/// <summary>The scenery of one region (content/regions/region_MAP_REGION.xml), with the positions of stages and chests.</summary>
public sealed class RegionData : Component
{
    public required SceneObject map;
    /// <summary>One for each stage.</summary>
    public required SceneObject[] wayPoints;
    /// <summary>One for each stage with a chest, in the order of the table.</summary>
    public required SceneObject[] rewardPoints;
    /// <summary>The route ahead, and the part already completed.</summary>
    public required Line line, completedLine;
    /// <summary>A special sky, which also colours the sea.</summary>
    public MeshKey? mapMaterial;
}
