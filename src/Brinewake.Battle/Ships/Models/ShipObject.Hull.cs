namespace Brinewake.Battle.Ships.Models;

/// <summary>What happens to the hull, from the first hole to the sinking.</summary>
public sealed partial class ShipObject
{
    public T? GetAbilityVisualLogic<T>() where T : BaseAbilityVisualLogic => abilitiesVisualLogic.OfType<T>().FirstOrDefault();

    public void ShowUpgradeDecor(int upgrade) => UpdateUpgradeDecorVisualization(upgrade, true);
    public void HideUpgradeDecor(int upgrade) => UpdateUpgradeDecorVisualization(upgrade, false);

    /// <summary>The hull shines, and dips under the carpenters' work.</summary>
    public void ShowNewUpgrade(int upgrade)
    {
        ShowUpgradeDecor(upgrade);
        Tween(NewUpgradeShine, 0, NewUpgradeSeconds, shipRenderer.UpdateHitValue);
        Object.Get<RigidBody>()!.Velocity -= NewUpgradePush * Vector3.UnitY;
    }

    void UpdateUpgradeDecorVisualization(int upgrade, bool show)
    {
        if (upgrade < 1 || upgrade > upgradeDecor.Length) return;
        foreach (var added in upgradeDecor[upgrade - 1].objectsForShow) added.Active = show;
        foreach (var replaced in upgradeDecor[upgrade - 1].objectsForHide) replaced.Active = !show;
    }

    public void SetMovementEffects(bool value)
    {
        movementEffects.Active = moveFoam.Active = value;
        staticFoam.Active = !value;
    }

    /// <param name="damage">Negative for repairs.</param>
    public void SetDamagedEffects(float damage)
    {
        damageLeft = DamageSeconds;
        if (damage > HeavyHit * ship.TotalHp) shipRenderer.ShowShipHitting();
    }

    protected override void OnStep(float seconds)
    {
        if (damageLeft <= 0) return;
        var share = Math.Min(1, seconds / damageLeft);
        damageLeft -= seconds;
        UpdateShipVisualDamage(currentValue + (ship.HpRatio - currentValue) * share);
    }

    void UpdateShipVisualDamage(float value)
    {
        if (ship.IsFort) return;
        currentValue = value;
        var intact = Math.Clamp(value, 0, 1);
        shipRenderer.SetShipBrightnessValue(0.5f + 0.5f * intact);
        shipBuoyancyManager.ChangeSinkingValue(intact);
    }

    public ShipHoleBattleModel CreateShipHoleObject(SceneObject spawnPoint, Vector3 position)
    {
        var hole = PlaceOnDeck(holePrefab.Copy(spawnPoint), position);
        PlaceBreach(hole.breach, rotationObject.ToLocal(position).Z);
        return hole;
    }

    public Fire CreateFire(SceneObject spawnPoint, Vector3 position) => PlaceOnDeck(firePrefab.Copy(spawnPoint), position);

    /// <summary>Places the hole in the side facing the opponent, where the hull is straight.</summary>
    void PlaceBreach(SceneObject breach, float along)
    {
        const float Planking = 0.06f, Height = 0.95f;
        var straight = MathF.Max(0, (ship.Data.template.gridSize.y - 3) * equipmentGrid.cellSize / 2);
        breach.MoveTo(rotationObject);
        breach.Position = new((ship.IsEnemy ? -1 : 1) * (sideOffset - Planking), Height, Math.Clamp(along, -straight, straight));
        breach.Rotation = Turning.FromYaw(ship.IsEnemy ? 180 : 0);
    }

    static T PlaceOnDeck<T>(T mark, Vector3 position) where T : Component
    {
        mark.Object.WorldPosition = position;
        return mark;
    }

    // ---- sinking

    public void Sink()
    {
        if (ship.IsFort) return;
        Run(SinkingMovement(), Clock.Step);
        startExplosions = true;
        decals?.StartSinking(moveFoam);
        Explode(explosionEffect);
    }

    IEnumerator<Wait> SinkingMovement()
    {
        // Her wake fades, and the water foams where it closes over the deck.
        foreach (var effect in movementEffects.FindAll<Effect>()) effect.Stop();
        moveFoam.MoveTo(AnimationsContainer ?? Object);
        // A ship that lies before a fort had none.
        moveFoam.Active = true;
        moveFoam.Scale = new(sideOffset, 1, sideOffset);
        Effect[] foam = [.. moveFoam.FindAll<Effect>()];
        foreach (var effect in foam) effect.Play();
        shipBuoyancyManager.DisablePhysics();
        var (start, level) = (Object.WorldPosition, Object.Rotation);
        // Along the course of both ships, since her own bow points at the other one.
        var target = start + Vector3.Transform(new(0, -3, 20), Object.Parent!.WorldRotation);
        var flooded = 0f;
        for (var elapsed = 0f; elapsed <= SinkSeconds;)
        {
            elapsed += World.StepSeconds;
            Object.WorldPosition += (target - Object.WorldPosition) * Math.Clamp(World.StepSeconds * 0.3f, 0, 1);
            Founder(level, elapsed);
            flooded = FollowWaterline(foam, flooded);
            yield return Wait.Step;
        }
    }

    /// <summary>
    /// Keeps the foam where the surface meets the deck, which moves from the stern to the bow. While the deck is still level, the water covers it in an
    /// instant, and foam as fast as that would only flicker.
    /// </summary>
    /// <param name="flooded">The share of the deck behind the foam. Returns the new one.</param>
    float FollowWaterline(Effect[] foam, float flooded)
    {
        var reach = Vector3.UnitZ * (shipCollider.Size.Z / 2);
        var (stern, bow) = (DeckPoint(-reach), DeckPoint(reach));
        if (bow.Y < 0) foreach (var effect in foam) effect.Stop();
        var (most, wanted) = (World.StepSeconds / FloodSeconds, Math.Clamp(-stern.Y / Math.Max(bow.Y - stern.Y, 0.01f), 0, 1));
        flooded += Math.Clamp(wanted - flooded, -most, most);
        moveFoam.WorldPosition = Vector3.Lerp(stern, bow, flooded) with { Y = 0 };
        return flooded;
    }

    Vector3 DeckPoint(Vector3 fromMiddle) => Vector3.Transform(fromMiddle, equipmentGrid.Object.Parent!.ToWorld) + equipmentGrid.Object.Position.Y * Object.Up;

    /// <summary>The stern sinks first and lifts the bow; then the whole ship goes down.</summary>
    void Founder(Quaternion level, float elapsed)
    {
        var reared = (1 - MathF.Cos(MathF.PI * Math.Min(1, elapsed / PitchSeconds))) / 2;
        var late = Math.Max(0, elapsed - PitchSeconds);
        Object.Rotation = level * Quaternion.CreateFromYawPitchRoll(0, -SinkingPitch * Degree * reared, 0);
        rotationObject.Position = rotationObject.Position with { Y = 0.8f * reared - 0.4f * late * late };
    }

    void Explode(Template<SceneObject>? effect)
    {
        if (effect != null) ObjectPool.Spawn(effect, explosionPoints.GetRandomPointPosition(), Quaternion.Identity, BattleLogic.Instance.effectsTmp);
    }

    protected override void OnFrame(float seconds)
    {
        if (AnimationsContainer == null)
        {
            Enabled = false;
            return;
        }
        // Stays on the water when the ship sinks.
        AnimationsContainer.WorldPosition = Object.WorldPosition with { Y = 0 };
        AnimationsContainer.WorldRotation = Turning.FromYaw(Turning.Yaw(Object.WorldRotation));
        if (!startExplosions || (explosionDelay -= seconds) > 0) return;
        Explode(explosionEffectSmall);
        explosionDelay = World.Random.Effects.Range(minExplosionDelay, maxExplosionDelay);
    }

    // ---- positions and movement

    /// <summary>A target in the water beyond this ship, as seen from its opponent, for shots that miss.</summary>
    public SceneObject CreateFakeTarget()
    {
        var (half, place) = (Hull.Extents, Object.WorldPosition);
        var side = ship.IsEnemy ? 1 : -1;
        var beyond = new Vector3(side * 2 * half.X * World.Random.Engine.Range(0.9f, 1.4f), 0, half.Z * World.Random.Engine.Range(-0.4f, 0.4f));
        return CreateFakeTarget((place + beyond) with { Y = 0 });
    }

    /// <summary>The caller returns the target to the pool when the shot has landed.</summary>
    public SceneObject CreateFakeTarget(Vector3 position) =>
        ObjectPool.Spawn(BattleLogic.Instance.FalseTargetTemplate, position, Quaternion.Identity, BattleLogic.Instance.FalseTargetHolder);

    public Vector3 GetRandomPointInCollider()
    {
        var (low, high, chance) = (Hull.Min, Hull.Max, World.Random.Effects);
        return shipCollider.Nearest(new(chance.Range(low.X, high.X), chance.Range(low.Y, high.Y), chance.Range(low.Z, high.Z)));
    }

    /// <summary>For cameras that must keep the whole ship in view.</summary>
    public Vector3[] GetHullBoundCorners()
    {
        var (middle, half) = (Hull.Centre, Hull.Extents);
        float[] signs = [1, -1];
        return [.. from y in signs from x in signs from z in signs select middle + half * new Vector3(x, y, z)];
    }

    public void SmoothTeleportLocal(Vector3 localPosition)
    {
        shipBuoyancyManager.DisablePhysics();
        Object.Position = localPosition;
        shipBuoyancyManager.EnablePhysics();
    }

    public void Rotate(Vector3 rotation)
    {
        if (!ship.IsFort) rotationObject.Rotation *= Quaternion.CreateFromYawPitchRoll(rotation.Y * Degree, rotation.X * Degree, rotation.Z * Degree);
    }
    const float Degree = MathF.PI / 180;

    public void SetActive(bool value) => Object.Active = value;

    public void ShowSmokeScreen()
    {
        if (tmpSmokescreen == null) return;
        tmpSmokescreen.Object.MoveTo(ship.IsEnemy ? leftSidePoint : rightSidePoint);
        tmpSmokescreen.Object.Position = Vector3.Zero;
        tmpSmokescreen.Play();
    }
    public void HideSmokeScreen() => tmpSmokescreen?.Stop();

    public Vector3 GetTmpShieldLocalPosition() => shipCollider.Object.Right with { Y = 0 } * ((ship.IsEnemy ? -1 : 1) * (Hull.Extents.X + 5));
}
