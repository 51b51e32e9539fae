/*
 * Counts the added items that are not ready yet and runs the callback when that count falls to
 * zero. Add the items before calling Wait, which calls back at once if nothing is pending.
 */
namespace Brinewake.Core.Loading;

/// <summary>Calls back once all of its objects are ready, for example to show the cards of a dialog together.</summary>
public sealed class AsyncInitializableWaitGroup
{
    int waitCounter;
    Action? onAllInited;

    public AsyncInitializableWaitGroup() { }
    public AsyncInitializableWaitGroup(IEnumerable<IAsyncInitializable> items) => AddRange(items);

    public bool IsDone => waitCounter == 0;

    public void Add(IAsyncInitializable item)
    {
        // A ready item has already notified its handlers, so counting it would keep the group
        // waiting for good.
        if (item.IsInited) return;
        waitCounter++;
        item.AddOnInitHandler(ItemInited);
    }

    public void AddRange(IEnumerable<IAsyncInitializable> items)
    {
        foreach (var item in items) Add(item);
    }

    public void Wait(Action onInit)
    {
        onAllInited = onInit;
        TryFinish();
    }

    void ItemInited(IAsyncInitializable item)
    {
        item.RemoveOnInitHandler(ItemInited);
        waitCounter--;
        TryFinish();
    }

    public void TryFinish() { if (IsDone) onAllInited?.Invoke(); }
    public void Reset() => (waitCounter, onAllInited) = (0, null);
}
