/*
 * Listens to the captain's action point progress and, once the ability can be applied, pays the
 * cost and gives each listed buff to every suitable item. IsSuitable picks items by side, distance
 * and filter, and Give creates, upgrades and applies the buff. The timer here only ends the
 * captain's own visual effect, after a time taken from the buffs.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Gives buffs to certain items around, as soon as there are enough action points.</summary>
public sealed class APAOEBuff(AbstractBaseAbilityTemplate template) : CaptainAPAbility(template)
{
    DataParameter radius = null!;
    string[] buffsId = [], targetsFilter = [];
    bool applyOnAlly, applyOnEnemy, applyOnOwner, isApplied;
    InnerAbilitiesUpgrader buffsUpgrades = null!;
    float timer, duration;

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate;

    protected override void ReadParameters(AbilityValues values)
    {
        (buffsId, radius, targetsFilter) = (values.List("buffs_id"), values.Parameter("radius"), values.List("targets_filter", ',', true));
        (applyOnAlly, applyOnEnemy, applyOnOwner) = (values.Bool("apply_on_ally"), values.Bool("apply_on_enemy"), values.Bool("apply_on_owner"));
        buffsUpgrades = new(buffsId);
    }

    public override void SetCrew(Crew crew)
    {
        base.SetCrew(crew);
        // Removing the handler first keeps a repeated SetCrew for the same captain from
        // subscribing twice, which would run Apply twice.
        Captain.onAPAbilityProgressChanged -= OnProgressChanged;
        Captain.onAPAbilityProgressChanged += OnProgressChanged;
    }

    void OnProgressChanged(float progress) { if (CanBeApplied()) Apply(); }

    void Apply()
    {
        WithdrawUseCost();
        // Walks a copy, so a buff that changes the item nodes can't disturb the loop.
        foreach (var node in Graph.itemNodes.ToArray())
            if (IsSuitable(node)) Array.ForEach(buffsId, id => Give(node.Item, id));
        Captain.CastAbility(CastTime);
        EnableEffect();
        (isApplied, timer) = (true, duration);
    }

    bool IsSuitable(AbstractItemNode node)
    {
        // The owner counts as his own ally, so he needs both applyOnOwner and applyOnAlly.
        if (node == Node && !applyOnOwner || !(node.isPlayer == Node.isPlayer ? applyOnAlly : applyOnEnemy)) return false;
        var steps = radius.GetRounded();
        // A negative radius means no limit on distance.
        return (steps < 0 || Within(node, Node.CurrentNode, steps)) && Utils.FiltersCheck(node.Item, targetsFilter, true);
    }

    void Give(AbstractEquipment item, string id)
    {
        var buff = (ItemBuff)item.CreateAbilityFromTemplate(id);
        // Upgrades go in before the buff is applied, so that it starts with its final values.
        buffsUpgrades.TryUpgradeAbility(id, buff);
        item.ApplyBuff(buff);
        // The first nonzero buff duration is kept, also for later uses. With buffs of 0, 6 and 4
        // seconds, the effect lasts 6.
        if (duration == 0) duration = buff.Duration;
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        // Between uses the timer is stale and must not end anything.
        if (!isApplied) return;
        timer -= deltaTime;
        if (timer > 0) return;
        isApplied = false;
        DisableEffect(true);
    }

    public override DataParameter? GetParameter(string paramName) => paramName == "radius" ? radius : base.GetParameter(paramName);
    public override void SpecialParameterUpgrade(string name, string value) => buffsUpgrades.TryAddUpgrade(name, value);
    public override string[] GetValuesForLocalization() => [radius.GetString(), .. AbilityHelper.BuffTexts(buffsId, buffsUpgrades)];
}
