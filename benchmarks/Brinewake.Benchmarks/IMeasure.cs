namespace Brinewake.Benchmarks;

/// <summary>A group of figures about one part of the game. A new class is found by itself.</summary>
interface IMeasure
{
    string Name { get; }
    IEnumerable<Figure> Run();
}
