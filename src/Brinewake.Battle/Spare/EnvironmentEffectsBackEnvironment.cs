namespace Brinewake.Battle.Spare;

/// <summary>The place in a lobby scene for surroundings that depend on the weather.</summary>
public sealed class EnvironmentEffectsBackEnvironment : EnvironmentListener
{
    public EnvironmentEffectsSettings.BackEnvironmentType type;

    protected override void Apply() => EnvironmentEffectsManager.Instance.SpawnBackEnvironment(type, Object);
}
