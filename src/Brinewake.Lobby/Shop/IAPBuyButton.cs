using System.Globalization;

namespace Brinewake.Lobby.Shop;

/// <summary>A button with a real-money price. During a discount it also shows the old price.</summary>
public sealed class IAPBuyButton : Component
{
    const string NoPriceYet = "-.--";

    ShopProduct? product;
    Action? customPriceUpdate;
    SalesController salesController = null!;
    IStore store = null!;

    public required Button button;
    public required Text buttonText;
    public Text? oldPriceText;

    public Button Button => button;
    public bool IAPInitialized => store.IsAvailable;
    /// <summary>The discount as text, or empty if there is none.</summary>
    public string SaleBenefit { get; private set; } = "";
    public bool IsSaleActive => SaleBenefit.Length > 0;
    public string stringPrice { get; private set; } = "";
    public decimal decimalPrice { get; private set; }
    /// <summary>The price including any discount.</summary>
    public StorePrice ShownPrice => new(stringPrice, decimalPrice);

    void Construct(SalesController salesController, IStore store) => (this.salesController, this.store) = (salesController, store);

    protected override void OnCreated()
    {
        // Enter must never trigger a purchase.
        button.Main = 0;
        store.BecameAvailable += UpdateButton;
        UndoLater(() => store.BecameAvailable -= UpdateButton);
    }

    protected override void OnEnabled() => this.KeepShowing(UpdateButton);

    /// <param name="customPriceUpdate">Shows the price instead of this button, if given.</param>
    public void Init(ShopProduct product, Action? customPriceUpdate)
    {
        (this.product, this.customPriceUpdate) = (product, customPriceUpdate);
        UpdateButton();
    }

    public void UpdateButton()
    {
        UpdateInteractability();
        UpdatePrice();
    }

    public void UpdateInteractability()
    {
        if (product != null) button.Interactable = IAPInitialized;
    }

    public void UpdatePrice()
    {
        (SaleBenefit, stringPrice, decimalPrice) = ("", "", 0);
        oldPriceText?.Object.Active = false;
        if (customPriceUpdate != null) customPriceUpdate();
        else if (product != null) ShowPriceOf(product);
    }

    public void ShowPriceOf(ShopProduct product) => buttonText.Value = IAPInitialized ? FindPrice(product) : NoPriceYet;

    string FindPrice(ShopProduct product)
    {
        (stringPrice, decimalPrice) = PriceOf(product);
        if (salesController.DiscountOf(product.id) is not { } discount) return stringPrice;
        SaleBenefit = discount.benefit;
        // The store's own price, since one calculated from rounded prices could be a cent off.
        ShowOldPrice(stringPrice);
        (stringPrice, decimalPrice) = PriceOf(discount.sku, product);
        return stringPrice;
    }

    public void ShowOldPrice(string price)
    {
        oldPriceText?.Object.Active = true;
        oldPriceText?.Value = price;
    }

    public StorePrice PriceOf(ShopProduct product) => PriceOf(product.androidId, product);

    /// <summary>Falls back to the table's price if the store does not know the product.</summary>
    StorePrice PriceOf(string storeId, ShopProduct product) =>
        store.GetPrice(storeId) ?? new(string.Format(CultureInfo.InvariantCulture, "${0:N2}", product.price), product.price);
}
