namespace Brinewake.Battle.Targets;

public static class Distances
{
    /// <summary>Measured by the method set in the game parameters, so only compare such distances with each other.</summary>
    public static float Between(GraphNode from, GraphNode to) => GameParameters.distanceFilterMethod switch
    {
        DistanceCalcMethod.Euclidean => from.DistanceSquared(to),
        DistanceCalcMethod.Manhattan => from.ManhattanDistance(to),
        DistanceCalcMethod.Chebyshev => from.ChebyshevDistance(to),
        var method => throw new InvalidOperationException($"Неподдерживаемый метод расчёта расстояния {method}"),
    };
}
