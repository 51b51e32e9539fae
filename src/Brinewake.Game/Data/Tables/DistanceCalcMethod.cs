/*
 * Names three ways to measure distance, with Euclidean as the default.
 */
namespace Brinewake.Data.Tables;

public enum DistanceCalcMethod
{
    Euclidean,
    Manhattan,
    Chebyshev,
}
