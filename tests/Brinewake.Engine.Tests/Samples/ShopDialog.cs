/*
 * Puts product cards into one container per category and scrolls to a chosen one.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class ShopDialog : Dialog
{
    public required Scroll Strip;
    public required Rect[] Containers;
    public required Button[] CategoryButtons;
    public required Template<ShopCard> CardTemplate;

    public void Fill(IEnumerable<ShopProduct> products)
    {
        // The category's number is the index, so Containers must follow the order of ShopCategory.
        foreach (var product in products) CardTemplate.Copy(Containers[(int)product.Category].Object).Configure(product);
    }
    public void ShowCategory(ShopCategory category)
    {
        // Measured from the first container, so Soft gives 0.
        var target = Containers[(int)category].Object.Position.X - Containers[0].Object.Position.X;
        Tween(Strip.At.X, target, 0.4f, x => Strip.At = new(x, 0)).Ease(Ease.InOut(Ease.InQuad));
    }
}
