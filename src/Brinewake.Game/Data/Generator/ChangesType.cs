/*
 * Gives the direction of a change, paired with text in Name.
 */
namespace Brinewake.Data.Generator;

public enum ChangesType
{
    [Name("Increase")] Increase,
    [Name("Decrease")] Decrease,
}
