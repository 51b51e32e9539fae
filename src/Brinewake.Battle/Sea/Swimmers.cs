namespace Brinewake.Battle.Sea;

/// <summary>Defeated sailors fly over the rail and swim beside their ship, away from the fight. Skeletons fall apart instead.</summary>
public sealed class Swimmers : Component
{
    /// <summary>Maximum per ship; any more disappear at once.</summary>
    const int Most = 6;
    const float Apart = 1.5f, Upwards = 3.8f;
    /// <summary>Distance from the ship's side; larger for the enemy, whose hull would otherwise hide them.</summary>
    const float BesideOwn = 1.3f, BesideEnemy = 2;

    public required Template<SailorSwimming> swimmer;

    protected override void OnCreated()
    {
        this.ListenInEachBattle(BattleEvents.ShipSectionDestroyed, item => GoOverboard(item as Crew));
        this.ListenInEachBattle(BattleEvents.ShipDestroyed, OnShipDestroyed);
    }

    void OnShipDestroyed(object? ship)
    {
        var sunk = (Ship)ship!;
        foreach (var sailor in BattleLogic.Instance.Rules!.SailorsLeaving(sunk))
            if (sailor != sunk.captainUnit || sunk.shipObject is not { IsCaptainOnDeck: true }) GoOverboard(sailor);
    }

    void GoOverboard(Crew? crew)
    {
        if (crew is not { template.type: not (CrewType.Skeleton or CrewType.Kamikaze), model: { } model }) return;
        var onPlayerShip = crew.CrewNode.CurrentNode.OnPlayerShip;
        if (BattleLogic.Instance.Ships.Find(one =>
            one.IsEnemy != onPlayerShip) is not { IsFort: false, shipObject: { AnimationsContainer: { } water } hull })
            return;
        var aside = onPlayerShip ? -hull.sideOffset - BesideOwn : hull.sideOffset + BesideEnemy;
        var along = water.ToLocal(model.Object.WorldPosition).Z;
        if (FreePlaces(water).OrderBy(z => MathF.Abs(z - along)).Cast<float?>().FirstOrDefault() is not { } free) return;
        Throw(swimmer.Copy(water), model, new(aside, 0, free));
    }

    static IEnumerable<float> FreePlaces(SceneObject water) =>
        Enumerable.Range(0, Most).Select(i => (i - (Most - 1) / 2f) * Apart)
            .Except(water.Children.ToArray().Where(child => child.Get<SailorSwimming>() != null).Select(child => child.Position.Z));

    static void Throw(SailorSwimming sailor, CrewBattleModel model, Vector3 place)
    {
        sailor.Object.Position = place;
        // In a battle against a fort the ship does not move, so there is no foam.
        if (!BattleLogic.Instance.movementController.MoveShips) sailor.foam = null;
        foreach (var part in sailor.Object.FindAll<Model>()) part.Colour = model.clothRenderers.FirstOrDefault()?.Colour ?? Colour.White;
        var body = sailor.Object.Find<RigidBody>()!;
        var way = sailor.Object.WorldPosition - model.Object.WorldPosition;
        var seconds = (Upwards + MathF.Sqrt(Upwards * Upwards - 2 * RigidBody.Gravity * way.Y)) / RigidBody.Gravity;
        body.Object.WorldPosition = model.Object.WorldPosition;
        body.Velocity = way with { Y = 0 } / seconds + Upwards * Vector3.UnitY;
    }
}
