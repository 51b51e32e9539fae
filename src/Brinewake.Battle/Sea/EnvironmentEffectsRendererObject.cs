namespace Brinewake.Battle.Sea;

/// <summary>An ocean, foam or cloud that is coloured by the weather.</summary>
public sealed class EnvironmentEffectsRendererObject : EnvironmentListener
{
    public EnvironmentEffectsSettings.RendererObjectType type;
    public required Model objectRenderer;

    protected override void Apply() => EnvironmentEffectsManager.Instance.ApplyObjectRendererEffect(type, objectRenderer, Object);
}
