/*
 * Launches a ship's hooks together and turns their separate arrivals into one event. OnCreated
 * subscribes to the hooks, so the array must be filled by then. Shoot clears the once-only flag
 * before launching.
 */
namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>The grappling hooks along the hull, thrown in one volley.</summary>
public sealed class BoardingHooks : BaseAbilityVisualLogic
{
    public BoardingHookRope[] hooks = [];
    bool collideEventSended;

    /// <summary>Raised once per volley, when the first hook hits.</summary>
    public event Action? onHooksCollided;

    protected override void OnCreated()
    {
        foreach (var hook in hooks) hook.onCollided += OnCollided;
    }

    /// <summary>
    /// Hooks that missed report their arrival too, so one of them can be the first.
    /// </summary>
    void OnCollided()
    {
        if (collideEventSended) return;
        collideEventSended = true;
        onHooksCollided?.Invoke();
    }

    public void Shoot(ShipObject targetShipModel, float successRate, BoardingHookRope.LaunchSettings settings)
    {
        collideEventSended = false;
        // Ten hooks at a rate of 0.75 give 2 misses, from 2.5 rounded down. Three at 0.9 give 0,
        // which the next line raises to 1.
        var misses = (int)MathF.Floor((1 - successRate) * hooks.Length);
        if (misses == 0 && successRate < 1) misses = 1;
        for (var i = 0; i < hooks.Length; i++) hooks[i].Launch(targetShipModel, settings with { missed = i < misses });
    }

    public void ShowAll() => Show(true);
    public void HideAll() => Show(false);

    void Show(bool value)
    {
        foreach (var hook in hooks) hook.Object.Active = value;
    }
}
