/*
 * Holds the mesh and particles of one ice block for IcebergVisualLogic.
 */
namespace Brinewake.Battle.Ships.AbilityModels;

public sealed class IcebergIceBlock : Component
{
    public required SceneObject iceMesh, appearParticles;
    public SceneObject IceMesh => iceMesh;
}
