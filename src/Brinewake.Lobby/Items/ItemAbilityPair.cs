namespace Brinewake.Lobby.Items;

/// <summary>The choice between two abilities at one level of an item.</summary>
public sealed class ItemAbilityPair : Component, IPress
{
    AbstractEquipment item = null!;
    ItemUpgradeTemplate upgrade = null!;
    Action<int, bool>? rerollAction;
    bool isPressed;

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
        var choice = record.abilities.TryGetValue(upgrade.level, out var chosen) ? chosen : -1;
        var isReached = record.level >= upgrade.level;
        button.Show(item.CreateAbilityFromTemplate(abilityId), upgrade.level, isReached, choice == number, isOpen: isReached && choice < 0);
        button.Offer(upgrade.resetCostHard, choice < 0 || choice == number ? null : () => Reroll(button, number == 0));
    }

    void Reroll(AbilityButton button, bool isFirst)
    {
        if (!button.rerollButton.ChargePrice()) return;
        Hide();
        rerollAction?.Invoke(upgrade.level, isFirst);
    }

    public void OnAbilityButtonClick(bool first)
    {
        var (shown, other) = first ? (firstAbilityButton, secondAbilityButton) : (secondAbilityButton, firstAbilityButton);
        shown.info.Active = !shown.info.Active;
        other.info.Active = false;
    }

    public void Hide() => firstAbilityButton.info.Active = secondAbilityButton.info.Active = false;

    public void OnPress(Pointer pointer) => isPressed = true;
    public void OnRelease(Pointer pointer) { }

    /// <summary>A click elsewhere closes the description.</summary>
    protected override void OnFrame(float seconds)
    {
        if (World.Ui.PressedThisFrame && !isPressed) Hide();
        isPressed = false;
    }
}
