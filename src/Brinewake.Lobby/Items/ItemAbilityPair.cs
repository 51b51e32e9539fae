/*
 * Shows both abilities of one upgrade level according to the profile's record. Init stores the
 * item and the upgrade row, and Unlock can then be called again after each change. A paid change
 * of ability goes to the callback, which receives the level and whether the first ability is
 * wanted.
 */
namespace Brinewake.Lobby.Items;

/// <summary>The choice between two abilities at one level of an item.</summary>
public sealed class ItemAbilityPair : Component
{
    AbstractEquipment item = null!;
    ItemUpgradeTemplate upgrade = null!;
    Action<int, bool>? rerollAction;

    public required AbilityButton firstAbilityButton, secondAbilityButton;

    public void Init(AbstractEquipment item, ItemUpgradeTemplate upgrade, Action<int, bool> rerollAction)
    {
        (this.item, this.upgrade, this.rerollAction) = (item, upgrade, rerollAction);
        Unlock();
    }

    /// <summary>Updates what has been reached and chosen.</summary>
    public void Unlock()
    {
        UpdateButton(firstAbilityButton, upgrade.firstAbilityTemplateId, 0);
        UpdateButton(secondAbilityButton, upgrade.secondAbilityTemplateId, 1);
    }

    void UpdateButton(AbilityButton button, string abilityId, int number)
    {
        var record = UserProfile.Instance.GetItemUpgradeInfo(upgrade.equipmentTemplateId);
        // -1 means that nothing has been chosen, so it matches neither button's number.
        var choice = record.abilities.TryGetValue(upgrade.level, out var chosen) ? chosen : -1;
        var isReached = record.level >= upgrade.level;
        button.Show(item.CreateAbilityFromTemplate(abilityId), upgrade.level, isReached, choice == number, isOpen: isReached && choice < 0);
        // Only the ability passed over can be bought: if 0 was chosen, button 0 gets null and
        // button 1 gets the reroll. Before any choice both get null.
        button.Offer(upgrade.resetCostHard, choice < 0 || choice == number ? null : () => Reroll(button, number == 0));
    }

    void Reroll(AbilityButton button, bool isFirst)
    {
        if (!button.rerollButton.ChargePrice()) return;
        button.info.Active = false;
        rerollAction?.Invoke(upgrade.level, isFirst);
    }

    public void OnAbilityButtonClick(bool first)
    {
        var clicked = first ? firstAbilityButton : secondAbilityButton;
        clicked.info.Get<Bubble>()!.Toggle(clicked.Object);
    }
}
