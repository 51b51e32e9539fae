namespace Brinewake.Benchmarks;

/// <summary>Measurements of one part of the game. Implementations are found by reflection.</summary>
interface IMeasure
{
    string Name { get; }
    IEnumerable<Figure> Run();
}
