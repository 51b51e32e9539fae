/*
 * Shows one product as a shop card and reports a click on it. Construct must supply the sales
 * before Configure reads the discount. Configure fills the texts, icons and design; for a product
 * with a restock time it also starts a routine that shows a countdown in place of the price.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class ShopCard : Component
{
    public required Text PriceText, Label, LimitedProductTimer, RestockKey, SaleLabelText, DiscountLabelText, DescriptionLabelText;
    public required Image ProductIcon, MainCardImage, RaysImage, BlurImage, CardHeaderImage;
    public required SceneObject PriceSoftIcon, PriceHardIcon, AdsIcon, IconContainer, DiscountsContainer, SaleLabel, DiscountLabel, DescriptionLabel,
        BlockScreen, LimitedProductTimerContainer, SingleProductContainer, RewardsContainer, Notificator;
    public required Button BuyButton;
    public required VariantDesign[] Designs;
    SalesController sales = null!;
    Action<ShopCard>? clicked;
    Routine? restock;
    int restockTimeRemains;

    void Construct(SalesController sales) => this.sales = sales;

    public ShopProduct Product { get; private set; } = null!;

    public void Configure(ShopProduct product, Action<ShopCard>? onClick = null)
    {
        (Product, clicked) = (product, onClick);
        Label.Show(product.Name);
        PriceText.Value = product.Price.ToString();
        PriceSoftIcon.Active = product.Category == ShopCategory.Soft;
        PriceHardIcon.Active = product.Category == ShopCategory.Hard;
        AdsIcon.Active = false;
        // A category without its own design takes the first one, so Designs must not be empty.
        var design = Array.Find(Designs, d => d.Category == product.Category) ?? Designs[0];
        (MainCardImage.Sprite, CardHeaderImage.Sprite) = (design.MainCard, design.Header);
        (RaysImage.Colour, BlurImage.Colour) = (design.RaysColor, design.BlurColor);
        DiscountsContainer.Active = DiscountLabel.Active = sales.Discount > 0;
        DiscountLabelText.Value = $"-{sales.Discount}%";
        if (product.RestockMinutes <= 0) return;
        // The routine counts this field down, so a running countdown goes on from the new value.
        restockTimeRemains = product.RestockMinutes * 60;
        // Passes when there is no routine yet or the last one is done, so two never count the same
        // field.
        if (restock is not { Done: false } && Object.InUse) restock = Run(Restock());
    }

    IEnumerator<Wait> Restock()
    {
        for (; restockTimeRemains >= 1; restockTimeRemains--)
        {
            // 125 seconds are shown as "2:05".
            PriceText.Value = $"{restockTimeRemains / 60}:{restockTimeRemains % 60:00}";
            yield return Wait.Seconds(1);
        }
        PriceText.Show("shop_free_product_button");
    }

    public void OnCardClick()
    {
        BuyButton.Interactable = false;
        clicked?.Invoke(this);
    }
}
