namespace Brinewake.Battle.Graph;

/// <summary>Data that a path search stores on a node. It has no meaning between searches.</summary>
public interface IPathNode<T>
{
    List<T> Neighbours { get; }
    float Priority { get; set; }
    T? CameFrom { get; set; }
    int CameCost { get; set; }
    int LastInsertIndex { get; set; }
}
