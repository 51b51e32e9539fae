/*
 * Sells one kind of amulet or offers it for use. Init must come first, since the other methods
 * need the template; UpdateLimitations then stores the ships and rules, and UpdateButtons applies
 * them to the display. A purchase charges the price, asks the server, adds the amulet to the
 * profile's storage and finally raises onApplyRequested, just as a click on the use button does.
 */
namespace Brinewake.Lobby.Amulets;

/// <summary>One kind of amulet: shows its price if the player has none, else how many he can use.</summary>
public sealed class AmuletCard : Component
{
    List<string> targetShipsId = [];
    AmuletStorageType storageType;
    AmuletTemplate amuletTemplate = null!;
    bool isAllowBuyInapplicableAmulets, isBuying;

    public required Image icon;
    public required LocalizationKey nameKey, descriptionKey;
    public required SceneObject buyButtonContainer, useButtonContainer;
    public required ButtonWithPrice buyButtonWithPrice;
    public required Button buyButton, useButton;
    public required Text amountText;
    /// <summary>Shown if the ship already has this amulet.</summary>
    public SceneObject? onBoard;

    public event Action<AmuletCard>? onApplyRequested;

    public string TemplateId => amuletTemplate.id;
    static AmuletStorageData Storage => UserProfile.Instance.amuletsStorage;

    public void Init(AmuletTemplate template)
    {
        amuletTemplate = template;
        buyButtonWithPrice.Init(OnSuccessBuyButtonClick, "", "buy_amulet");
        buyButtonWithPrice.AddCurrency(RewardItemType.Hard, template.price);
        nameKey.SetTextId(template.NameKey);
        descriptionKey.SetTextId(template.DescriptionKey);
        // The icon may arrive after the card was destroyed, hence the check.
        template.LoadIconAsync(sprite => { if (this.Exists()) icon.Sprite = sprite; });
    }

    /// <summary>
    /// Only stores the values; the card looks the same until UpdateButtons runs.
    /// </summary>
    public void UpdateLimitations(List<string> targetShipsId, AmuletStorageType storageType, bool isAllowBuyInapplicableAmulets) =>
        (this.targetShipsId, this.storageType, this.isAllowBuyInapplicableAmulets) = (targetShipsId, storageType, isAllowBuyInapplicableAmulets);

    public void UpdateButtons()
    {
        var count = Storage.GetAmuletCountInStorage(TemplateId);
        // One suitable ship is enough. With an empty list this is false, so using is disabled, and
        // buying too unless inapplicable amulets are allowed.
        var isApplicable = targetShipsId.Exists(ship => Storage.CanApplyAmuletOnShip(ship, TemplateId, storageType));
        (buyButtonContainer.Active, useButtonContainer.Active) = (count < 1, count >= 1);
        (buyButton.Interactable, useButton.Interactable) = (!isBuying && (isAllowBuyInapplicableAmulets || isApplicable), isApplicable);
        amountText.Value = $"×{count}";
        // Without ships the reason is that one must be chosen; otherwise it is that the amulet is
        // already carried.
        buyButton.Why = useButton.Why = targetShipsId.Count == 0 ? "campaign_choose_ship" : "amulet_carried";
        if (onBoard != null) onBoard.Active = targetShipsId.Count > 0 && !isApplicable;
    }

    /// <summary>An amulet that was just bought is selected for use.</summary>
    void OnSuccessBuyButtonClick()
    {
        // The flag is tested before the charge, so a second click during a purchase costs nothing.
        if (isBuying || !buyButtonWithPrice.ChargePrice()) return;
        isBuying = true;
        ServerConnection.BuyAmulet(TemplateId, () =>
        {
            // Added before the check below, so the player gets the amulet even if the card has
            // gone by the time the server answers.
            Storage.AddAmulet(TemplateId, 1);
            isBuying = false;
            if (!this.Exists()) return;
            UpdateButtons();
            OnApplyClick();
        });
    }

    public void OnApplyClick() => onApplyRequested?.Invoke(this);
}
