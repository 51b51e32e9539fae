/*
 * Carries data only: a button's purpose and the area for its prices.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class ButtonWithPrice : Component
{
    public required string Purpose;
    public required Rect Prices;
}
