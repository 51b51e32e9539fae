namespace Brinewake.Lobby.Widgets;

/// <summary>
/// A button with one or more prices. If the player cannot pay all of them, it says what is missing and leads to the shop instead. Its owner calls
/// <see cref="ChargePrice"/> just before requesting the purchase.
/// </summary>
public sealed class ButtonWithPrice : Component
{
    readonly List<CurrencyPanel> panels = [];
    PopupHintWindow? popupFadeMessage;
    DialogController? dialogController;
    Action? onSuccess;
    string templateId = "";

    public required SceneObject currencyContainer;
    public required Template<CurrencyPanel> currencyPanelPrefab;
    public string analyticsPurpose = "";

    void Construct(PopupHintWindow? popupHintWindow, DialogController? dialogController) =>
        (popupFadeMessage, this.dialogController) = (popupHintWindow, dialogController);

    protected override void OnCreated()
    {
        if (Object.Get<Button>() is { } button) button.Clicked += OnClick;
    }

    protected override void OnEnabled() => this.KeepShowing(() =>
    {
        foreach (var panel in Prices) panel.ShowPayable(templateId);
    });

    public void Init(Action? onSuccess, string templateId, string analyticsPurpose) =>
        (this.onSuccess, this.templateId, this.analyticsPurpose) = (onSuccess, templateId, analyticsPurpose);

    public void ResetData()
    {
        foreach (var panel in panels) panel.Object.Active = false;
        currencyContainer.Active = false;
    }

    /// <param name="show">Whether the price is visible. It must be paid in any case.</param>
    public void AddCurrency(RewardItemType currencyType, int amount, bool show = true)
    {
        if (amount <= 0) return;
        if (panels.Find(panel => !panel.Object.Active) is not { } free) panels.Add(free = currencyPanelPrefab.Copy(currencyContainer));
        free.Populate(currencyType, amount);
        free.Object.Active = true;
        free.Show(show);
        free.ShowPayable(templateId);
        currencyContainer.Active = true;
    }

    IEnumerable<CurrencyPanel> Prices => panels.Where(panel => panel.Object.Active);
    IEnumerable<CurrencyPanel> Short => Prices.Where(panel => !panel.Enough(templateId));

    public void OnClick() => Check();

    public bool Check()
    {
        if (!CanPay()) return false;
        onSuccess?.Invoke();
        return true;
    }

    bool CanPay()
    {
        if (Short.LastOrDefault() is not { } missing) return true;
        Explain(missing.CurrencyType);
        return false;
    }

    void Explain(RewardItemType missing)
    {
        var message = string.Join("\n", Short.Select(panel => Localization.Instance.Get(panel.GetNotEnoughLocalizationKey(templateId))));
        // There is none in a battle.
        var hasShop = LobbyUI.DoesInstanceExist() && ResourcesManager.DialogFactory.Has(Dialog.Shop);
        popupFadeMessage?.Show(Localization.Instance.Get("title_resourse_tips_not_enough"), message, Rect,
            hasShop ? () => OpenShop(ShopFor(missing)) : null, "", hasShop);
        popupFadeMessage?.SetupButton("go_to_shop_button", RewardItemType.Null, 0);
    }

    static ShopCategory ShopFor(RewardItemType missing) => missing switch
    {
        RewardItemType.Soft or RewardItemType.CaptainMedals => ShopCategory.Soft,
        RewardItemType.Hard => ShopCategory.Hard,
        _ => ShopCategory.Set,
    };

    public void OpenShop(ShopCategory shopCategory) => dialogController?.OpenShop(shopCategory);

    public bool IsEnoughCurrency() => !Short.Any();

    /// <summary>Fades all prices. Those that the player cannot pay are marked in any case.</summary>
    public void EnableNotEnoughCurrency(bool value)
    {
        foreach (var panel in panels) panel.SetComponentsAlpha(value ? 0.5f : 1);
    }

    /// <summary>Looks disabled if the player cannot pay, but a click still says what is missing.</summary>
    public void LookPayable() => Rect.Paint = IsEnoughCurrency() ? "button.primary" : "button.off";

    /// <summary>Charges all prices. If the player can no longer pay, it charges none, says what is missing and returns false.</summary>
    public bool ChargePrice()
    {
        if (!CanPay()) return false;
        foreach (var panel in Prices) panel.Charge(templateId, analyticsPurpose);
        return true;
    }
}
