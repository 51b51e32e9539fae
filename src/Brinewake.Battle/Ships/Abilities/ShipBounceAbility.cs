/*
 * Waits on each update for the ships to begin aligning, starts one bounce of bounceTime, and then
 * stops listening.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>The ships bounce off each other once.</summary>
public sealed class ShipBounceAbility(AbstractBaseAbilityTemplate template) : AbstractShipBattleAbility(template)
{
    readonly float bounceTime = Utils.ParseFloat(template.value1);

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate;
    public void Apply() => ShipsMovementController.StartBounce(bounceTime);

    protected override void OnBattleUpdate(float deltaTime)
    {
        // Bounced belongs to the shared movement controller, so a bounce that has already happened
        // holds this one back too.
        if (!ShipsMovementController.StartAlign || ShipsMovementController.Bounced) return;
        Apply();
        StopListening();
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(bounceTime)];
}
