/*
 * Sets the sign of a rule's number: Decrease negates it.
 */
namespace Brinewake.Core.Builds.Generator;

public enum ChangesType
{
    [Name("Increase")] Increase,
    [Name("Decrease")] Decrease,
}
