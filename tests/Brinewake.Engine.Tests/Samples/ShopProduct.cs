/*
 * Describes a product; without RestockMinutes its card shows no countdown.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed record ShopProduct(string Name, ShopCategory Category, int Price, int RestockMinutes = 0);
