namespace Brinewake.Battle.Graph;

/// <summary>What a path search keeps on a node. It means nothing between searches.</summary>
public interface IPathNode<T>
{
    List<T> Neighbours { get; }
    float Priority { get; set; }
    T? CameFrom { get; set; }
    int CameCost { get; set; }
    int LastInsertIndex { get; set; }
}
