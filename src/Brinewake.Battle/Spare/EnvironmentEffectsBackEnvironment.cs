namespace Brinewake.Battle.Spare;

/// <summary>Where a lobby scene has the surroundings that belong to the weather.</summary>
public sealed class EnvironmentEffectsBackEnvironment : EnvironmentListener
{
    public EnvironmentEffectsSettings.BackEnvironmentType type;

    protected override void Apply() => EnvironmentEffectsManager.Instance.SpawnBackEnvironment(type, Object);
}
