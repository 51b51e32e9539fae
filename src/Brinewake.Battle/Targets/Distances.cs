namespace Brinewake.Battle.Targets;

public static class Distances
{
    /// <summary>Measured as the game's settings say; only the order and the ratio of such distances count.</summary>
    public static float Between(GraphNode from, GraphNode to) => GameParameters.distanceFilterMethod switch
    {
        DistanceCalcMethod.Euclidean => from.DistanceSquared(to),
        DistanceCalcMethod.Manhattan => from.ManhattanDistance(to),
        DistanceCalcMethod.Chebyshev => from.ChebyshevDistance(to),
        var method => throw new InvalidOperationException($"Неподдерживаемый метод расчёта расстояния {method}"),
    };
}
