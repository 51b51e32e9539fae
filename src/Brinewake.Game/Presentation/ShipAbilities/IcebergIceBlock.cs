/*
 * Holds the ice mesh and appearance particles, both required when the block is created.
 */
namespace Brinewake.Presentation.ShipAbilities;

public sealed class IcebergIceBlock : Component
{
    public required SceneObject iceMesh, appearParticles;
    public SceneObject IceMesh => iceMesh;
}
