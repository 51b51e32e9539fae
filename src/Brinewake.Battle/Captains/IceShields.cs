/*
 * Counts attacks on the ship's direct armour down to zero, then gives shields and the captain
 * resistance until a timer runs out. The field cooldown is both counter and state: zero means
 * active, and expiry sets it back to the full number. The targets dictionary holds whoever carries
 * the bonus at the moment. Expiry, destruction and moving an item all lead to Restore, which
 * undoes the bonus through that dictionary.
 */
namespace Brinewake.Battle.Captains;

/// <summary>After a number of hits on the ship's upright shields, these and the captain freeze over and gain resistance.</summary>
public sealed class IceShields : AbstractCaptainAbility
{
    readonly DataParameter duration, attacksForActivation;
    readonly ResistMap resist;
    readonly string vfxName;
    readonly OrderedDictionary<AbstractEquipment, AbilityEffect> targets = [];
    /// <summary>Hits still needed; 0 while the ice lasts.</summary>
    int cooldown;
    float timer;

    /// <summary>
    /// The parameters are assigned in a statement of their own because AttacksForActivation, read
    /// in the second one, needs them.
    /// </summary>
    public IceShields(AbstractBaseAbilityTemplate template) : base(template)
    {
        (duration, attacksForActivation, vfxName) = (Upgradable("duration"), Upgradable("attacks_for_activation"), values.Text("vfx"));
        (resist, cooldown) = (new(values, "resist_"), AttacksForActivation);
    }

    public bool IsActive => cooldown == 0;
    public int AttacksForActivation => attacksForActivation.GetRounded();
    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;

    protected override void OnInit()
    {
        base.OnInit();
        abilityView?.UpdateProgress(1);
        Listen(BattleEvents.ShipSectionHealthChanged, OnItemsDamaged);
        Listen(BattleEvents.ShipSectionDestroyed, item => Restore((AbstractEquipment)item!));
        // Unsubscribing first keeps the handler from being attached twice if OnInit runs again.
        Graph.onItemMoved -= OnItemMoved;
        Graph.onItemMoved += OnItemMoved;
    }

    protected override void OnBattleEnded()
    {
        StopListening();
        Graph.onItemMoved -= OnItemMoved;
    }

    /// <summary>
    /// An item that is moved loses its ice at once, even if time is left.
    /// </summary>
    void OnItemMoved(AbstractItemNode node) => Restore(node.Item);

    void OnItemsDamaged(object? data)
    {
        // Hits during the ice do not count towards the next one, nor do healing and results
        // without an owner.
        if (IsActive || data is not AttackResult { owner: not null, damageType: not DamageType.Heal } result) return;
        // One attack result lowers the count by one, however many shields it damaged.
        if (!result.damagePerSlot.Keys.Any(item => item.Data.Type == ItemType.ArmorDirect && item.GraphNode.isPlayer == IsPlayer)) return;
        cooldown--;
        // The cast avoids integer division: with 5 attacks required and 2 left, the view gets 0.4
        // instead of 0.
        abilityView?.UpdateProgress(cooldown / (float)AttacksForActivation);
        if (cooldown < 1) Apply();
    }

    void Apply()
    {
        (cooldown, timer) = (0, duration.Get());
        foreach (var node in Graph.itemNodes)
        {
            // Goes by class and captain flag, whereas the hit count above goes by the item type
            // ArmorDirect. The captain is therefore protected, but hits on him alone do not count.
            if (node.isPlayer != IsPlayer || node.Item is not ({ IsCaptainUnit: true } or Shield)) continue;
            resist.Each(node.Item.ModifyParameter);
            var effect = targets[node.Item] = new(vfxName);
            effect.Attach(node.Item.Model?.Object);
            effect.Show();
        }
        Cast();
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        if (!IsActive) return;
        timer -= deltaTime;
        if (timer > 0) return;
        abilityView?.UpdateProgress(1);
        cooldown = AttacksForActivation;
        // The keys are copied because Restore removes entries from the dictionary during the loop.
        foreach (var item in targets.Keys.ToArray()) Restore(item);
    }

    void Restore(AbstractEquipment item)
    {
        // Removing the entry first makes repeated calls harmless: the second finds nothing, so the
        // resistance is not taken off twice. Items that never froze are ignored in the same way.
        if (!targets.Remove(item, out var effect)) return;
        resist.Each(item.RemoveParameterModification);
        effect.Remove();
    }

    public override void SpecialParameterUpgrade(string name, string value) => resist.TryUpgrade(name, value);
    public override string[] GetValuesForLocalization() => [duration.GetString(), attacksForActivation.GetString(), .. resist.Texts];
}
