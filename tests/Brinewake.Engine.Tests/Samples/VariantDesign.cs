/*
 * Holds the look of shop cards for one category.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class VariantDesign
{
    public required ShopCategory Category;
    public required Sprite MainCard, Header;
    public Colour RaysColor, BlurColor;
}
