/*
 * Connects the harpoon's state with its rope. A successful hit stores the target node and sets
 * harpoonInTheOpponentShip on the gun; OnFrame draws the rope while that flag holds. RopeSnapped
 * clears it when the ships are too far apart, the gun or a ship is destroyed, or the gun's own
 * ship changes to High distance.
 */
using Line = Brinewake.Engine.Space.Line;

namespace Brinewake.Battle.Weapons.Models;

/// <summary>The model of a harpoon, with the rope that holds the other ship.</summary>
public sealed class BoardingHookBattleModel : WeaponBattleModel
{
    public required Line ropeLine;

    BoardingHook? hook;
    GraphNode? hookTarget;

    protected override void OnCreated()
    {
        base.OnCreated();
        this.Listen(BattleEvents.ShipChangeTactics, OnShipChangeTactics);
        this.Listen(BattleEvents.ShipDestroyed, OnShipDestroyed);
    }

    public override void Init(Weapon weapon)
    {
        base.Init(weapon);
        // Null for any other kind of weapon, which is why the handlers test it.
        hook = weapon as BoardingHook;
    }

    protected override void OnCannonballHit(ProjectileHitData data)
    {
        base.OnCannonballHit(data);
        // The pattern turns away a missing gun as well as a destroyed one.
        if (hook is not { IsDestroyed: false }) return;
        // The harpoon holds only after a hit that was not fully blocked, on a ship still afloat.
        if (data.attack is not CannonAttack { IsMiss: false, fullyBlocked: false, targetShip.IsDestroyed: false } attack) return;
        (hookTarget, hook.harpoonInTheOpponentShip) = (attack.targetNode, true);
    }

    protected override void OnStep(float seconds)
    {
        // With a maximum of 0.5 the rope holds at 0.5 and snaps at 0.51.
        if (hook is { harpoonInTheOpponentShip: true } && hook.MaxAttackDistance < ShipsMovementController.RangeProgress) hook.RopeSnapped();
    }

    protected override void OnFrame(float seconds)
    {
        if (hook == null) return;
        // Cleared before the checks, so a snapped rope vanishes on the next frame.
        ropeLine.Points.Clear();
        if (!hook.harpoonInTheOpponentShip || hookTarget == null) return;
        // The line stores local points, so both moving ends are converted anew each frame.
        ropeLine.Points.Add(ropeLine.Object.ToLocal(shootPoints[0].WorldPosition));
        ropeLine.Points.Add(ropeLine.Object.ToLocal(hookTarget.Position));
    }

    protected override void OnWeaponDestroyed()
    {
        base.OnWeaponDestroyed();
        hook?.RopeSnapped();
    }

    void OnShipChangeTactics(object? data)
    {
        if (data is ShipMoveData { favoriteDistance: BattleDistance.High } change && change.ship == hook?.BaseSlot?.ship) hook!.RopeSnapped();
    }

    /// <summary>
    /// The ship is not compared, since losing either one ends the hold.
    /// </summary>
    void OnShipDestroyed(object? ship) => hook?.RopeSnapped();
}
