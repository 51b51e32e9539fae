namespace Brinewake.Battle.Sea;

/// <summary>Applies the weather whenever it changes.</summary>
public abstract class EnvironmentListener : Component
{
    protected override void OnEnabled()
    {
        this.Listen(GlobalEvents.EnvironmentEffectsChanged, Apply);
        Apply();
    }

    protected abstract void Apply();
}
