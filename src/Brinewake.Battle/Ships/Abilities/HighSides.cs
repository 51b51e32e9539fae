/*
 * Gives shots by enemy crew a chance to end at the ship's side. OnProjectileLaunched sorts out the
 * shots that qualify and draws the chance, then TryBlock finds where the line of fire enters the
 * ship's bounds and launches the same projectile again towards that point.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>High bulwarks may block bullets from the other ship.</summary>
public sealed class HighSides : AbstractShipBattleAbility
{
    readonly float blockChance, bothShipsBlockChanceMult;
    readonly string hitEffectName;

    public HighSides(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (blockChance, bothShipsBlockChanceMult, hitEffectName) =
            (values.Float("block_chance"), values.Float("both_ships_block_chance_mult"), values.Text("hit_effect"));
        values.Text("hit_sound");
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleEnded;
    protected override void OnBattleEnded() => StopListening();

    protected override void OnInit() => Listen(BattleEvents.ProjectileLaunched, OnProjectileLaunched);

    void OnProjectileLaunched(object? data)
    {
        var (projectile, reflected) = (ProjectileLaunchData)data!;
        // Skipping reflected launches keeps a shot that was already turned aside from being tested
        // again.
        if (reflected || projectile.attack is not CrewRangeAttack { IsMiss: false } attack || attack.targetShip != OwnShip) return;
        // A shooter on the same ship as the target fires from inside the bulwarks.
        if (GraphNode.OnSameShip(attack.owner!.CurrentNode, attack.TargetNode!)) return;
        // If both ships have high sides the chance is scaled: 0.5 with a multiplier of 0.5 blocks
        // on draws up to 0.25.
        if (blockChance * (OpponentShip.HasAbility(ShipAbilityType.HighSides) ? bothShipsBlockChanceMult : 1) < Luck.Value) return;
        if (attack.owner.Item.Model is { } shooter && attack.targetNode!.Item.Model is { } target)
            TryBlock(projectile, attack, shooter.Object, target.Object.WorldPosition);
    }

    void TryBlock(AbstractProjectile projectile, CrewRangeAttack attack, SceneObject shooter, Vector3 target)
    {
        var ship = OwnShip.shipObject!;
        var (from, way) = (shooter.WorldPosition, target - shooter.WorldPosition);
        var direction = Numbers.Unit(way);
        // A line that misses the bounds leaves the shot as it was.
        if (Bounds.Of(ship.Collider).Enter(from, direction) is not { } distance) return;
        // The attack loses its target, so the relaunched projectile no longer aims at the item.
        attack.targetNode = null;
        // Ends at the target if the bounds lie no nearer: a distance of 5 with the target 3 away
        // compares 25 with 9. The sign is checked first because squaring would make -5 look the
        // same.
        var end = distance >= 0 && distance * distance >= way.LengthSquared() ? target : from + distance * direction;
        projectile.Launch(projectile.Position, ship.Object, end - ship.Object.WorldPosition, attack, true);
        // The shooter may be gone by the time of the hit; the effect is then placed without a
        // rotation.
        projectile.onHit += (position, _) =>
            AbilityEffect.Place(hitEffectName, ship.Object, position,
                shooter.Exists() ? Turning.Along(shooter.WorldPosition - position, ship.Object.Up) : null);
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(blockChance)];
}
