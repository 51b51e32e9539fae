namespace Brinewake.Battle.Spare;

/// <summary>A placeholder for marks left by hits on sailors. It does nothing: the game shows no blood.</summary>
public sealed class BloodSplatter : Component
{
    public void SpawnBlood(SceneObject spawnPoint) { }
}
