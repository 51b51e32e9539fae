namespace Brinewake.Core.Loading;

/// <summary>Something that becomes ready later and then notifies its handlers once.</summary>
public interface IAsyncInitializable
{
    bool IsInited { get; }
    void AddOnInitHandler(Action<IAsyncInitializable> onInit);
    void RemoveOnInitHandler(Action<IAsyncInitializable> onInit);
}
