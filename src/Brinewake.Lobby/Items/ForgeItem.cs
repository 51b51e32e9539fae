/*
 * Derives a single Look from the unlock state and the fragments held, and sets the panels, paints
 * and upgrade bar from it. Init shows that state at once and requests the picture, which completes
 * the card's initialisation when it arrives. UpdateAvailability can be repeated whenever the
 * profile may have changed, but only after Init has set the template.
 */
namespace Brinewake.Lobby.Items;

/// <summary>An item in the forge: locked, ready to unlock, or owned with its upgrade progress.</summary>
public sealed class ForgeItem : Component, IAsyncInitializable, ITutorialCard
{
    /// <summary>
    /// The numbers are indexes into backgrounds, so a new value needs an entry at the same position
    /// there.
    /// </summary>
    public enum ButtonType { Normal = 0, Locked = 1, Progress = 2, Unlock = 3, Upgrade = 4 }

    Action<AbstractEquipmentTemplate>? onClickAction;
    Action<IAsyncInitializable>? onInited;
    AbstractEquipmentTemplate template = null!;

    public required Image icon;
    public required SceneObject lockPanel, buyButton, newNotification, upgradeAvailableObject;
    public required Bar upgradeButton;
    public required Text fragmentCount, price;
    public required LocalizationKey lockLevel;
    public required ItemUIGrid itemUIGrid;
    public required TutorialInvolvedObject tutorialButtonData, tutorialCardData;
    public string tutorialButtonIdPrefix = "forge_button_", tutorialCardIdPrefix = "forge_card_";
    /// <summary>Indexed by ButtonType.</summary>
    public string[] backgrounds = ["card.3", "card.locked", "card.1", "card.1", "card.2"];
    public PaintKey buttonNormal = "bar", buttonUpgrade = "bar.ready";

    public string TemplateId => template.id;
    public ButtonType Look { get; private set; }
    /// <summary>Whether its picture has been loaded.</summary>
    public bool IsInited { get; private set; }
    static ProfileData Profile => UserProfile.Instance;

    /// <summary>
    /// A handler added after the picture has arrived is not called for it; check IsInited first.
    /// </summary>
    public void AddOnInitHandler(Action<IAsyncInitializable> onInit) => onInited += onInit;
    public void RemoveOnInitHandler(Action<IAsyncInitializable> onInit) => onInited -= onInit;

    public void Init(AbstractEquipmentTemplate template, Action<AbstractEquipmentTemplate> onClickAction)
    {
        (this.template, this.onClickAction, Object.Name) = (template, onClickAction, template.id);
        var kind = template switch { WeaponTemplate => "weapon", CrewTemplate => "crew", _ => "item" };
        (tutorialButtonData.id, tutorialCardData.id) = (tutorialButtonIdPrefix + kind, tutorialCardIdPrefix + kind);
        itemUIGrid.Init(template.shape);
        UpdateAvailability();
        ResourcesManager.ItemsIconsFactory.GetIconAsync(template, sprite =>
        {
            // The card may have been destroyed while its picture was loading; its handlers are
            // then not called.
            if (!this.Exists()) return;
            icon.Sprite = sprite;
            // Set before the handlers run, so that they see the card as ready.
            IsInited = true;
            onInited?.Invoke(this);
        });
    }

    public void UpdateAvailability()
    {
        var state = Utils.GetTemplateUnlockState(template, Profile);
        Look = state switch { ItemUnlockState.Locked => ButtonType.Locked, ItemUnlockState.ReadyToUnlock => ButtonType.Unlock, _ => LookOfOwned() };
        (lockPanel.Active, buyButton.Active) = (Look == ButtonType.Locked, Look == ButtonType.Unlock);
        upgradeButton.Object.Active = Look is ButtonType.Progress or ButtonType.Upgrade;
        upgradeAvailableObject.Active = Look == ButtonType.Upgrade;
        Rect.Paint = backgrounds[(int)Look];
        upgradeButton.Rect.Paint = Look == ButtonType.Upgrade ? buttonUpgrade : buttonNormal;
        icon.Grey = Look == ButtonType.Locked ? 1 : 0;
        lockLevel.Localize($"{template.levelRequired}");
        price.Value = template.costSoft.FormatNumber();
        newNotification.Active = NewEntitiesService.IsTemplateNew(TemplateNotificationType.Equipment, template.id);
    }

    /// <summary>
    /// Besides choosing the look, fills the fragment text and the bar. With 3 of 10 fragments the
    /// text is "3 / 10", the bar stands at 0.3 and the result is Progress; from 10 on it is
    /// Upgrade.
    /// </summary>
    ButtonType LookOfOwned()
    {
        var level = Profile.GetItemUpgradeInfo(template.id).level;
        // Must precede the lookup of level + 1, which relies on there being a next level. The text
        // and the bar keep their old values, but Normal hides them.
        if (level >= ItemUpgradeTemplateList.GetMaxLevelForItem(template.id)) return ButtonType.Normal;
        var (held, needed) = (Profile.itemFragments.GetCount(template.id), ItemUpgradeTemplateList.Get(template.id, level + 1)!.costFragment);
        fragmentCount.Value = $"{held} / {needed}";
        // A level that costs no fragments counts as full, which also avoids dividing by zero.
        upgradeButton.Value = needed == 0 ? 1 : held / (float)needed;
        return held < needed ? ButtonType.Progress : ButtonType.Upgrade;
    }

    public void OnClick()
    {
        onClickAction?.Invoke(template);
        if (!newNotification.Active) return;
        NewEntitiesService.RemoveUnseenTemplate(template.id, TemplateNotificationType.Equipment);
        newNotification.Active = false;
    }
}
