/*
 * Each purchase charges the price first, blocks the dialog with the waiting screen and sends a
 * request to the server. A level with abilities takes a detour through the selection window, whose
 * answer leads back to RequestUpgrade. Levels and choices are entered in itemUpgradeData here, and
 * SetupUpgradeInfo then redraws from it.
 */
namespace Brinewake.Lobby.Items;

/// <summary>Buying recipes, levels and abilities.</summary>
public sealed partial class ItemUpgradeDialog
{
    void RequestUnlock()
    {
        if (!unlockButton.ChargePrice()) return;
        waitingScreen.EnableSneaky();
        ServerConnection.UnlockEquipment(TemplateId, () =>
        {
            waitingScreen.Disable();
            LobbyEventManager.SendEvent(LobbyEvents.NewItemUnlocked);
            // The dialog may be gone when the reply comes, so the waiting screen and the event are
            // dealt with before this check.
            if (!this.Exists()) return;
            UpdateInfo();
            unlockUiAnimator.PlayAnimator();
        });
    }

    void Upgrade()
    {
        if (currentUpgrade!.HasAbilities) ShowSelectAbilityWindow();
        else RequestUpgrade(firstAbility: true);
    }

    public void OnSelectAbilityButtonClick() => Upgrade();

    void ShowSelectAbilityWindow()
    {
        firstAbilityPanel.Show(item.CreateAbilityFromTemplate(currentUpgrade!.firstAbilityTemplateId));
        secondAbilityPanel.Show(item.CreateAbilityFromTemplate(currentUpgrade.secondAbilityTemplateId));
        selectAbilityWindow.Active = true;
    }

    public void HideSelectAbilityWindow() => selectAbilityWindow.Active = false;

    public void OnAbilitySelect(bool isFirst)
    {
        HideSelectAbilityWindow();
        RequestUpgrade(isFirst);
    }

    /// <summary>Choosing an ability for a level already reached is free.</summary>
    void RequestUpgrade(bool firstAbility)
    {
        var row = currentUpgrade!;
        // At level 4, a row for level 5 is charged and raises the level to 5. If the level is
        // already 5, only the choice of ability is sent.
        if (itemUpgradeData.level < row.level)
        {
            if (!upgradeButton.ChargePrice()) return;
            itemUpgradeData.level++;
        }
        waitingScreen.EnableSneaky();
        ServerConnection.UpgradeItem(TemplateId, row.level, firstAbility, OnUpgrade);
        // The choice is stored as the number of the ability, 0 or 1, which ItemAbilityPair
        // compares with its buttons. A row without abilities stores nothing.
        if (row.HasAbilities) itemUpgradeData.abilities[row.level] = firstAbility ? 0 : 1;
        SetupUpgradeInfo(withUpdateInfo: false);
        LobbyEventManager.SendEvent(LobbyEvents.ItemUpgraded);
    }

    void OnUpgrade()
    {
        waitingScreen.Disable();
        if (this.Exists()) upgradeUiAnimator.PlayAnimator(stepEndCallback: () => numbers.Show(ShowNumbers));
    }

    void RequestReroll(int level, bool firstAbility)
    {
        waitingScreen.Enable();
        ServerConnection.RerollItemUpgrade(TemplateId, level, firstAbility, () =>
        {
            // Unlike an upgrade, a reroll is recorded only once the server has replied. The price
            // was already charged by ItemAbilityPair.
            itemUpgradeData.abilities[level] = firstAbility ? 0 : 1;
            LobbyEventManager.SendEvent(LobbyEvents.ItemUpgraded);
            if (this.Exists()) SetupUpgradeInfo(withUpdateInfo: false);
            OnUpgrade();
        });
    }
}
