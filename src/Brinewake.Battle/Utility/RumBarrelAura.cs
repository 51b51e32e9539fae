/*
 * Keeps buffs on allied items while they are in a zone around the owning barrel. OnBattleStarted
 * covers the items already there, OnItemMoved follows later moves, and ReleaseAll or a destroyed
 * section ends the effect. AffectedItems is shared through BattleLogic: its Data lists the barrels
 * registered for an item, the first of which brings the buffs and the last of which takes them
 * away. OnInit empties that dictionary, so it has to run for the auras before the first of them
 * adds items.
 */
namespace Brinewake.Battle.Utility;

/// <summary>Gives buffs to allies around the barrel. Several barrels in range have the effect of one.</summary>
public sealed class RumBarrelAura : AbstractAura, IUtilityAbility
{
    internal sealed class Data
    {
        public readonly List<AbstractEquipment> barrels = [];
        public readonly List<IAbility> buffs = [];
        public AbilityEffect? fx;
    }

    readonly RectZone affectZone;
    readonly List<string> buffsId;
    readonly string fxName;
    readonly InnerAbilitiesUpgrader buffsUpgrades;

    public RumBarrelAura(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (affectZone, buffsId, fxName) = (new(values.Text("zone")), [.. values.List("buffs")], values.Text("fx", ""));
        buffsUpgrades = new(buffsId);
    }

    Dictionary<AbstractEquipment, Data> AffectedItems => BattleLogic.Shared<Dictionary<AbstractEquipment, Data>>();

    protected override void OnInit()
    {
        base.OnInit();
        AffectedItems.Clear();
        Listen(BattleEvents.ShipSectionDestroyed, item => RemoveItem((AbstractEquipment)item!));
        affectZone.TurnFor(IsPlayer);
    }

    protected override void OnBattleStarted()
    {
        foreach (var node in Graph.itemNodes) if (ShouldBeAffected(node)) AddItem(node.Item);
    }

    protected override void ReleaseAll()
    {
        // Copies the keys, because RemoveItem takes entries out of the dictionary.
        foreach (var item in AffectedItems.Keys.ToArray()) RemoveItem(item);
    }

    protected override void OnItemMoved(AbstractItemNode node)
    {
        if (node.isPlayer != Owner.GraphNode.isPlayer) return;
        var inside = ShouldBeAffected(node);
        if (inside == AffectedItems.ContainsKey(node.Item)) return;
        if (inside) AddItem(node.Item);
        else RemoveItem(node.Item);
    }

    bool ShouldBeAffected(AbstractItemNode node)
    {
        if (!CanReachAlly(node)) return false;
        // One offset inside the zone is enough for the whole item.
        foreach (var offset in node.offsets) if (IsInside(node.CurrentNode.coords + offset)) return true;
        return node is CrewNode { crew.currentTask: { } task } crewNode && ServedSlot(crewNode, task) is { } slot && IsInside(slot.coords);
    }

    /// <summary>
    /// The zone is relative to the barrel: with the barrel at (5, 2), a point at (6, 2) is tested
    /// as (1, 0).
    /// </summary>
    bool IsInside(Vector2 coords) => affectZone.IsInside(coords - Owner.GraphNode.CurrentNode.coords);

    /// <summary>A sailor who serves an item counts as standing on its slot.</summary>
    static GraphNode? ServedSlot(CrewNode node, AbstractCrewTask task) => task switch
    {
        AbstractArmorTask cover when node.InDirectArmorSpecialNode() => ((DirectArmorNode)cover.Shield.GraphNode).EquipSlotNode,
        WeaponSpecialTask served when node.InWeaponSpecialNode() => served.SpecialNode.equipSlotNode,
        _ => null,
    };

    /// <summary>
    /// Only the first barrel creates the effect and the buffs; a further one just registers, and
    /// only once.
    /// </summary>
    void AddItem(AbstractEquipment item)
    {
        if (AffectedItems.TryGetValue(item, out var known))
        {
            if (!known.barrels.Contains(Owner)) known.barrels.Add(Owner);
            return;
        }
        var data = AffectedItems[item] = new() { fx = new(fxName) };
        data.barrels.Add(Owner);
        data.fx!.Attach(item.Model?.Object);
        data.fx.Show();
        foreach (var id in buffsId) Give(item, CreateBuff(id), data);
    }

    /// <summary>
    /// A buff that doesn't suit the item is left out of data.buffs, so Take undoes only what was
    /// applied. An unknown kind throws.
    /// </summary>
    static void Give(AbstractEquipment item, IAbility buff, Data data)
    {
        switch (buff)
        {
            case ParamModAbility mod when mod.CanBeAppliedTo(item):
                mod.ApplyTo(item);
                if (StateIcon.Of(mod) is { } icon) item.Model?.ShowStateIcon(icon);
                break;
            case ItemBuff timed when timed.CanBeApplied(item): item.ApplyBuff(timed); break;
            case ParamModAbility or ItemBuff: return;
            default: throw Unsupported(buff);
        }
        data.buffs.Add(buff);
    }

    /// <summary>
    /// Does nothing more if this barrel isn't registered for the item or another one still is. With
    /// the last barrel the entry goes, and the buffs are undone in reverse order.
    /// </summary>
    void RemoveItem(AbstractEquipment item)
    {
        if (!AffectedItems.TryGetValue(item, out var data) || !data.barrels.Remove(Owner) || data.barrels.Count > 0) return;
        AffectedItems.Remove(item);
        for (var i = data.buffs.Count - 1; i >= 0; i--) Take(item, data.buffs[i]);
        data.fx?.Remove();
    }

    static void Take(AbstractEquipment item, IAbility buff)
    {
        switch (buff)
        {
            case ParamModAbility mod:
                mod.RemoveFrom(item);
                if (StateIcon.Of(mod) is { } icon) item.Model?.RemoveStateIcon(icon);
                break;
            case ItemBuff timed: timed.ForceFinish(); break;
            default: throw Unsupported(buff);
        }
    }

    static InvalidOperationException Unsupported(IAbility ability) => new("Неподдерживаемый тип способности " + ability.GetType().Name);

    /// <summary>
    /// Makes the buff through the owner, or from the general list if there is no owner or it
    /// returns null, then applies the upgrades collected for that id.
    /// </summary>
    IAbility CreateBuff(string id)
    {
        var buff = Owner?.CreateAbilityFromTemplate(id) ?? UtilityAbilityTemplateList.Get(id).Create();
        buffsUpgrades.TryUpgradeAbility(id, buff);
        return buff;
    }

    /// <summary>Shown on the barrel's panel.</summary>
    public DynamicParameter? GetParameter(Parameter parameter)
    {
        Parameter? changed = parameter switch
        {
            Parameter.RumAuraHealth => Parameter.Health,
            Parameter.RumAuraAim => Parameter.AimTime,
            Parameter.RumAuraReload => Parameter.ReloadEffortPerTact,
            _ => null,
        };
        // Creates buffs just to read them, so the panel shows upgraded values even with no sailor
        // in range. The first buff that changes the wanted parameter counts.
        return buffsId.Select(CreateBuff).OfType<ParamModAbility>().FirstOrDefault(buff => buff.Param == changed) is { } found
            ? new(found.Mod) : null;
    }

    /// <summary>
    /// Upgrades of the inner buffs are tried first. Otherwise "buffs" appends ids, so a\b adds a
    /// and b, and "zone" extends the area after turning backslashes into bars.
    /// </summary>
    public override void SpecialParameterUpgrade(string name, string value)
    {
        if (buffsUpgrades.TryAddUpgrade(name, value)) return;
        if (name == "buffs") buffsId.AddRange(value.Split('\\'));
        else if (name == "zone") affectZone.Add(value.Replace('\\', '|'));
    }
}
