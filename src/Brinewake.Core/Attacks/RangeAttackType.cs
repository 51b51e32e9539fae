/*
 * Tells shooting from throwing, with None where neither applies.
 */
namespace Brinewake.Core.Attacks;

public enum RangeAttackType
{
    [Name("none")] None,
    [Name("shot")] Shot,
    [Name("throw")] Throw,
}
