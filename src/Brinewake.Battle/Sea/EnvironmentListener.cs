namespace Brinewake.Battle.Sea;

/// <summary>Takes on the weather whenever it changes.</summary>
public abstract class EnvironmentListener : Component
{
    protected override void OnEnabled()
    {
        GlobalEventManager.Subscribe(GlobalEvents.EnvironmentEffectsChanged, Apply);
        Apply();
    }

    protected override void OnDisabled() => GlobalEventManager.Unsubscribe(GlobalEvents.EnvironmentEffectsChanged, Apply);

    protected abstract void Apply();
}
