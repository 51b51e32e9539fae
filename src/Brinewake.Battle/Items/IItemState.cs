namespace Brinewake.Battle.Items;

/// <summary>What a sailor, a gun or a roof is doing. Made for one transition and used once.</summary>
public interface IItemState<T>
{
    void OnEnter(T item);
    void OnExit(T item);
    /// <summary>One battle step. The next state, or null to stay.</summary>
    IItemState<T>? Update(T item, float deltaTime);
}
