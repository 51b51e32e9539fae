using Line = Brinewake.Engine.Space.Line;

namespace Brinewake.Lobby.Campaign.Map;

/// <summary>The waters of one region (content/regions/region_MAP_REGION.xml): what lies in them, and the places of stages and chests.</summary>
public sealed class RegionData : Component
{
    public required SceneObject map;
    /// <summary>One for each stage.</summary>
    public required SceneObject[] wayPoints;
    /// <summary>One for each stage that has a chest, in the order of the table.</summary>
    public required SceneObject[] rewardPoints;
    /// <summary>The way still ahead, and the way behind.</summary>
    public required Line line, completedLine;
    /// <summary>A sky of its own, which colours the sea as well.</summary>
    public MeshKey? mapMaterial;
}
