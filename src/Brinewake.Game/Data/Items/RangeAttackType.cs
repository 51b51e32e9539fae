/*
 * Tells shooting from throwing, with None as the default value.
 */
namespace Brinewake.Data.Items;

public enum RangeAttackType
{
    [Name("none")] None,
    [Name("shot")] Shot,
    [Name("throw")] Throw,
}
