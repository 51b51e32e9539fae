/*
 * Names three distance measures; for an offset of 3 and 4 they give 5, 7 and 4.
 */
namespace Brinewake.Core.Attacks;

public enum DistanceCalcMethod
{
    Euclidean,
    Manhattan,
    Chebyshev,
}
