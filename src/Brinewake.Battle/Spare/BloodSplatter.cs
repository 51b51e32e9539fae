namespace Brinewake.Battle.Spare;

/// <summary>The place for a mark that a hit sailor would leave. In these waters nobody bleeds.</summary>
public sealed class BloodSplatter : Component
{
    public void SpawnBlood(SceneObject spawnPoint) { }
}
