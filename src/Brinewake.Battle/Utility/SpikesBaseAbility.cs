/*
 * Hurts and debuffs nodes that move within a zone around the spikes. OnItemMoved drives it: on
 * entry Add applies the debuffs, each move inside goes to DealDamage, and a move outside calls
 * Remove. localAffectedItems holds the nodes counted by these spikes, while the shared
 * AffectedItems counts over several spikes, so debuffs come with the first and go with the last.
 * OnBattleStarted clears both records; ReleaseAll withdraws only this ability's share.
 */
namespace Brinewake.Battle.Utility;

/// <summary>Damages and weakens sailors who step near the spikes: enemies, and in some cases also allies.</summary>
public sealed class SpikesBaseAbility : AbstractAura, IUtilityAbility
{
    /// <summary>Number of spikes that affect each sailor. The debuffs are those of the first, even after he has left it.</summary>
    sealed class Affected : Dictionary<AbstractItemNode, (int Count, ParamModAbility[] Debuffs)>;

    readonly List<AbstractItemNode> localAffectedItems = [];
    readonly RectZone affectZone;
    readonly ParamModAbility[] buffs;
    readonly bool undodgeableDamage, debuffAllies;
    readonly DynamicParameter alliesDamage;
    /// <summary>
    /// Not readonly, since an upgrade can change it during SpecialParameterUpgrade.
    /// </summary>
    bool damageAllies;
    SpikesBleed? bleed;
    SpikesStun? stun;

    public SpikesBaseAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        affectZone = new(values.Text("zone"));
        (undodgeableDamage, damageAllies, debuffAllies) = (values.Bool("ignore_dodge"), values.Bool("damage_allies"), values.Bool("debuff_allies"));
        (EnemyDamage, alliesDamage) = (new(values.Parameter("enemy_damage")), new(values.Parameter("allies_damage")));
        // Each id must name a ParamModAbility, or the cast throws. At least one is needed, as
        // buffs[0] supplies the displayed debuff.
        buffs = Array.ConvertAll(values.List("buffs"), id => (ParamModAbility)UtilityAbilityTemplateList.Get(id).Create());
        DebuffTmpValue = new(buffs[0].Mod);
    }

    public DynamicParameter EnemyDamage { get; }
    /// <summary>
    /// While allies are spared, readers get a separate zero instead of the stored value.
    /// </summary>
    public DynamicParameter AlliesDamage => damageAllies ? alliesDamage : new(0);
    public DynamicParameter DebuffTmpValue { get; }
    Affected AffectedItems => BattleLogic.Shared<Affected>();

    protected override void OnInit()
    {
        base.OnInit();
        affectZone.TurnFor(IsPlayer);
    }

    protected override void AfterOwnerSet()
    {
        base.AfterOwnerSet();
        (bleed, stun) = (Owner.GetBattleAbility<SpikesBleed>(), Owner.GetBattleAbility<SpikesStun>());
    }

    protected override void OnBattleStarted()
    {
        // Only the records are reset here: a node already in the zone is affected once it moves.
        localAffectedItems.Clear();
        AffectedItems.Clear();
    }

    protected override void ReleaseAll()
    {
        while (localAffectedItems.Count > 0) Remove(localAffectedItems[0]);
    }

    protected override void OnItemMoved(AbstractItemNode node)
    {
        var own = Owner.GraphNode.CurrentNode;
        if (GraphNode.OnSameShip(node.CurrentNode, own) && affectZone.IsInside(node.CurrentNode.coords - own.coords))
        {
            // Without this check each move inside the zone would raise the shared count again.
            if (!localAffectedItems.Contains(node)) Add(node);
            DealDamage(node);
        }
        else if (localAffectedItems.Contains(node)) Remove(node);
    }

    bool IsAlly(AbstractItemNode node) => node.isPlayer == Owner.GraphNode.isPlayer;

    void Add(AbstractItemNode node)
    {
        // Such allies are not recorded, yet DealDamage may still hurt them.
        if (IsAlly(node) && !debuffAllies) return;
        localAffectedItems.Add(node);
        if (AffectedItems.TryGetValue(node, out var held))
        {
            AffectedItems[node] = held with { Count = held.Count + 1 };
            return;
        }
        // Stores these debuffs with the node, because other spikes may be the last to let go and
        // must remove the same objects.
        AffectedItems[node] = (1, buffs);
        foreach (var buff in buffs) if (buff.CanBeAppliedTo(node.Item)) buff.ApplyTo(node.Item);
        // Applied only when the node enters its first spikes; Remove doesn't end them.
        bleed?.ApplyTo(node.Item);
        stun?.ApplyTo(node.Item);
    }

    void Remove(AbstractItemNode node)
    {
        localAffectedItems.Remove(node);
        var (count, debuffs) = AffectedItems[node];
        if (count > 1)
        {
            AffectedItems[node] = (count - 1, debuffs);
            return;
        }
        AffectedItems.Remove(node);
        foreach (var debuff in debuffs) if (debuff.CanBeAppliedTo(node.Item)) debuff.RemoveFrom(node.Item);
    }

    void DealDamage(AbstractItemNode node)
    {
        if (IsAlly(node) && !damageAllies) return;
        // A percentage is taken of the node's total health, so 0.1 with 200 health gives 20;
        // otherwise the value is the damage itself.
        var damage = IsAlly(node) ? alliesDamage : EnemyDamage;
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            owner = Owner.GraphNode,
            targets = [node],
            targetShip = BattleLogic.ShipAt(node.CurrentNode),
            damageType = DamageType.Melee,
            damage = damage.Get() * (damage.IsUsedAsPercent ? node.Item.TotalHp : 1),
            Undodgeable = undodgeableDamage,
        });
    }

    /// <summary>
    /// Keeps the displayed value and the buffs in step; RemoveDebuffModification is the
    /// counterpart.
    /// </summary>
    public void ModifyDebuff(DataParameter modifier)
    {
        DebuffTmpValue.Add(modifier);
        foreach (var buff in buffs) buff.Mod.Add(modifier);
    }

    public void RemoveDebuffModification(DataParameter modifier)
    {
        DebuffTmpValue.Remove(modifier);
        foreach (var buff in buffs) buff.Mod.Remove(modifier);
    }

    public override void SpecialParameterUpgrade(string name, string value) { if (name == "damage_allies") damageAllies = Utils.ParseBool(value); }
}
