/*
 * Keeps a list of buffed items in step with positions on the deck. The start of the battle and a
 * move of the owner check all items again, while a move of another item checks that item alone.
 * Buffs are not stored but created anew from their ids whenever they are applied or removed.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Gives buffs to allied items near its owner, for as long as they stay near.</summary>
public sealed class BuffAura : AbstractAura, ICrewAbility, IUtilityAbility, ICaptainAbility
{
    readonly DataParameter radius;
    readonly string[] buffsId;
    readonly List<AbstractEquipment> affectedItems = [];

    public BuffAura(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (radius, buffsId) = (values.Parameter("radius"), values.List("buffs"));
    }

    /// <summary>Negative for the whole deck.</summary>
    float Radius => radius.Get() * BattleGraph.Step;

    protected override void OnBattleStarted() => OnOwnerMoved();

    /// <summary>
    /// Ends because Remove takes the item off the list before it does anything else.
    /// </summary>
    protected override void ReleaseAll()
    {
        while (affectedItems.Count > 0) Remove(affectedItems[0]);
    }

    bool IsInside(AbstractItemNode node) =>
        CanReachAlly(node) && (Radius < 0 || node.CurrentNode.ChebyshevDistance(Owner.GraphNode.CurrentNode) <= Radius);

    protected override void OnItemMoved(AbstractItemNode node)
    {
        // The second branch acts only if the item crossed the border: inside but not listed, or
        // listed but no longer inside.
        if (node == Owner.GraphNode) OnOwnerMoved();
        else if (IsInside(node) != affectedItems.Contains(node.Item)) Change(node.Item);
    }

    void OnOwnerMoved()
    {
        // Loops over a copy, as Remove changes the list.
        foreach (var item in affectedItems.ToArray()) if (!IsInside(item.GraphNode)) Remove(item);
        foreach (var node in Graph.itemNodes) if (!affectedItems.Contains(node.Item) && IsInside(node)) Add(node.Item);
    }

    void Change(AbstractEquipment item)
    {
        if (affectedItems.Contains(item)) Remove(item);
        else Add(item);
    }

    void Add(AbstractEquipment item)
    {
        var applied = false;
        foreach (var buff in BuffsFor(item))
        {
            buff.ApplyTo(item);
            if (StateIcon.Of(buff) is { } icon) item.Model?.ShowStateIcon(icon);
            applied = true;
        }
        // An item that no buff accepts stays off the list and is tried again at later checks.
        if (applied) affectedItems.Add(item);
    }

    void Remove(AbstractEquipment item)
    {
        if (!affectedItems.Remove(item)) return;
        foreach (var buff in BuffsFor(item))
        {
            buff.RemoveFrom(item);
            if (StateIcon.Of(buff) is { } icon) item.Model?.RemoveStateIcon(icon);
        }
    }

    /// <summary>
    /// Evaluated lazily, with new instances and a new filter check per loop, so removal relies on
    /// equal values rather than on the instances applied earlier.
    /// </summary>
    IEnumerable<ParamModAbility> BuffsFor(AbstractEquipment item) =>
        buffsId.Select(id => (ParamModAbility)Owner.CreateAbilityFromTemplate(id)).Where(buff => buff.CanBeAppliedTo(item));

    public override string[] GetValuesForLocalization() => [radius.ToString(), .. AbilityHelper.BuffTexts(buffsId)];
}
