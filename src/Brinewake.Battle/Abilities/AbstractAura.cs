namespace Brinewake.Battle.Abilities;

/// <summary>Affects items and sailors near its owner until the owner is destroyed or the battle ends.</summary>
public abstract class AbstractAura(AbstractBaseAbilityTemplate template) : AbstractItemBattleAbility(template)
{
    protected sealed override AbilityHooks Hooks => AbilityHooks.BattleStarted | AbilityHooks.BattleEnded;

    protected abstract void OnItemMoved(AbstractItemNode node);
    protected abstract void ReleaseAll();

    protected override void OnInit()
    {
        Graph.onItemMoved -= OnItemMoved;
        Graph.onItemMoved += OnItemMoved;
    }

    protected override void AfterOwnerSet()
    {
        Owner.onHealthChanged -= OnOwnerHealthChanged;
        Owner.onHealthChanged += OnOwnerHealthChanged;
    }

    protected sealed override void OnBattleEnded()
    {
        Graph.onItemMoved -= OnItemMoved;
        StopListening();
    }

    void OnOwnerHealthChanged(DamageInfo damageInfo)
    {
        if (!Owner.IsDestroyed) return;
        ReleaseAll();
        OnBattleEnded();
    }

    /// <summary>Allies of the owner, but not the owner itself. Before boarding they must be on the same ship.</summary>
    protected bool CanReachAlly(AbstractItemNode node)
    {
        var own = Owner.GraphNode;
        if (node == own || node.isPlayer != own.isPlayer) return false;
        return BattleLogic.boardingStarted || GraphNode.OnSameShip(node.CurrentNode, own.CurrentNode);
    }
}
