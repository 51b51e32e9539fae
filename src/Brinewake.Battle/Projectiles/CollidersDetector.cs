namespace Brinewake.Battle.Projectiles;

/// <summary>Hits everything on the projectile's path, in the order in which it is reached.</summary>
sealed class CollidersDetector(AbstractProjectile projectile) : ICollisionDetecter
{
    readonly HashSet<EquipmentVisualizationModel> checkedColliders = [];
    readonly List<(EquipmentVisualizationModel Model, float Distance)> touched = [];
    ICollisionAttackExtension? extension;
    int damagedItemsCount;
    bool needForceFinish;

    public bool DamageAllItems => extension is { CollisionsLimit: >= 1 } && damagedItemsCount >= extension.CollisionsLimit;
    public bool ForceFinishRequested => needForceFinish;
    public bool LackOfCollisions => extension is { CollisionsLimit: >= 0 } && extension.CollisionsLimit < damagedItemsCount;

    public void Reset()
    {
        checkedColliders.Clear();
        damagedItemsCount = 0;
    }

    public void TryCollideFor()
    {
        extension ??= projectile.GetExtension<ICollisionAttackExtension>();
        Sweep();
        foreach (var (model, _) in touched)
        {
            if (!checkedColliders.Add(model) || model.AbstractItem is { IsDestroyed: true } or { GraphNode: null }) continue;
            var target = model.AbstractItem.GraphNode;
            var damaged = TryDamageTarget(target);
            if (projectile.JustLaunched)
            {
                // After a bounce or reflection, the remaining hits of the old path are ignored, and so is the item where the new path starts.
                checkedColliders.Add(model);
                return;
            }
            if (!damaged || ShouldBePierced(target)) continue;
            needForceFinish = true;
            return;
        }
    }

    /// <summary>Searches backwards along the path of this step, so the most distant hit came first.</summary>
    void Sweep()
    {
        touched.Clear();
        var way = projectile.PrevPosition - projectile.Position;
        var length = way.Length();
        var along = length <= 1e-5f ? Vector3.Zero : way / length;
        foreach (var model in EquipmentVisualizationModel.All)
            if (model is { HasItem: true, normalModelCollider: { Running: true } collider }
                && collider.Sweep(projectile.Position, along, length, projectile.Radius) is { } distance)
                touched.Add((model, distance));
        if (touched.Count > 1) touched.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
    }

    bool TryDamageTarget(AbstractItemNode target)
    {
        if (!ShouldBeDamaged(target)) return false;
        var attack = projectile.attack.ShallowCopy();
        switch (attack)
        {
            case MachinegunAttack bullet: bullet.target = target; break;
            case CannonAttack cannon: cannon.targetNode = target.CurrentNode; break;
            case CrewRangeAttack shot: shot.targetNode = target; break;
            case ThrowableAttack thrown: thrown.targetItemNode = target; break;
        }
        attack.damageMultiplier *= extension?.CalcDamageMult(target, damagedItemsCount) ?? 1;
        damagedItemsCount++;
        projectile.InvokeOnHit(target.Item.Model!.AimTargetPoint.WorldPosition, attack);
        return true;
    }

    /// <summary>A sailor may have walked on since the shot, and the shooter's mates may be fighting there.</summary>
    bool IsOwnTarget(AbstractItemNode target) =>
        target == projectile.attack.TargetUnitNode
        || target.CurrentNode == projectile.attack.TargetNode && target.isPlayer == projectile.attack.DamagePlayer;

    bool ShouldBeDamaged(AbstractItemNode target) =>
        !DamageAllItems && (IsOwnTarget(target) || IsInTheWay(target) && extension?.ShouldBeDamaged(target, damagedItemsCount) == true);

    /// <summary>Piercing bullets must not be stopped by what other bullets fly past.</summary>
    bool IsInTheWay(AbstractItemNode target) =>
        projectile.attack is not MachinegunAttack { owner: { } shooter, target: { } aim } || BulletTargetSelector.IsInTheWay(target, shooter, aim);

    bool ShouldBePierced(AbstractItemNode target) =>
        extension != null && (extension.Unstopable || target.Item.CanBePierced()) && extension.ShouldBePierced(target, damagedItemsCount);
}
