/*
 * Freezes each enemy crew member at most once between two calls of OnInit. On each update it looks
 * for enemies standing on the own deck, and when the ships meet it freezes the rest and stops
 * listening.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>Freezes enemies who come aboard, and the whole enemy crew when the ships collide.</summary>
public sealed class FreezeHitAbility : AbstractShipBattleAbility
{
    readonly float freezeTime;
    readonly bool freezeNull;
    readonly HashSet<Crew> freezedCrew = [];

    public FreezeHitAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (freezeTime, freezeNull) = (values.Float("freeze_time"), values.Bool("freeze_null"));
    }

    protected override void OnInit()
    {
        freezedCrew.Clear();
        // An opponent whose own FreezeHitAbility has freezeNull set cancels this one: it then does
        // not listen at all.
        if (OpponentShip.GetAbility(ShipAbilityType.FreezeHit) is FreezeHitAbility { freezeNull: true }) return;
        Listen(AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded);
    }

    protected override void OnBattleEnded() => StopListening();

    protected override void OnBattleUpdate(float deltaTime)
    {
        var met = ShipsMovementController.RangeProgress == 0 && !ShipsMovementController.Bounced;
        // The loop below still runs this last time, now for the whole enemy crew.
        if (met) StopListening();
        // Add comes last because it also records: a crew member is marked once all other
        // conditions hold, and a marked one gives false and is not frozen again.
        foreach (var node in Graph.crewNodes)
            if (node.isPlayer != IsPlayer && !node.crew.IsDestroyed && (met || IsAboard(node)) && freezedCrew.Add(node.crew))
                node.crew.Freeze(freezeTime);
    }

    /// <summary>
    /// Crew on the move do not count as aboard until they stop.
    /// </summary>
    bool IsAboard(CrewNode node) => !node.crew.IsMoving && node.CurrentNode.OnPlayerShip == IsPlayer;
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(freezeTime)];
}
