namespace Brinewake.Battle.Items;

/// <summary>The current state of a sailor, gun or overhead shield. Each state object is created for one transition and used once.</summary>
public interface IItemState<T>
{
    void OnEnter(T item);
    void OnExit(T item);
    /// <summary>Runs one battle step. Returns the next state, or null to stay.</summary>
    IItemState<T>? Update(T item, float deltaTime);
}
