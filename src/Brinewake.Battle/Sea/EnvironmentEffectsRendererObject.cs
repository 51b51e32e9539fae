namespace Brinewake.Battle.Sea;

/// <summary>An ocean, a patch of foam or a cloud that takes its colours from the weather.</summary>
public sealed class EnvironmentEffectsRendererObject : EnvironmentListener
{
    public EnvironmentEffectsSettings.RendererObjectType type;
    public required Model objectRenderer;

    protected override void Apply() => EnvironmentEffectsManager.Instance.ApplyObjectRendererEffect(type, objectRenderer, Object);
}
