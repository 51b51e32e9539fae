/*
 * Describes a purchase by three texts, each empty until set.
 */
namespace Brinewake.Lobby.Shop;

public sealed class PurchaseData
{
    public string shopId = "", productId = "", price = "";
}
