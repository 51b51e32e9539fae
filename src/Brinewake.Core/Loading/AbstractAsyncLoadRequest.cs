/*
 * Collects the callbacks of callers who want the same asset, so that AbstractResourcesFactory
 * needs only one load for them. The factory takes the request out of its table and then calls
 * Finish, whether the asset arrived, is missing or ran out of time.
 */
namespace Brinewake.Core.Loading;

/// <summary>An asset being loaded, with the callbacks that wait for it.</summary>
sealed class AbstractAsyncLoadRequest<T>(string requestedAssetAddress) where T : class
{
    Action<T>? onLoadCallback;
    Action? onErrorCallback;

    public Routine? TimeLimit { get; set; }

    public void AddCallback(Action<T>? callback, Action? errorCallback)
    {
        onLoadCallback += callback;
        onErrorCallback += errorCallback;
    }

    public void RemoveCallback(Action<T>? callback, Action? errorCallback)
    {
        onLoadCallback -= callback;
        onErrorCallback -= errorCallback;
    }

    /// <summary>
    /// A null asset is logged only if no error callback is registered.
    /// </summary>
    public void Finish(T? asset, Log log, string reason)
    {
        if (asset != null) onLoadCallback?.Invoke(asset);
        else if (onErrorCallback != null) onErrorCallback();
        else log.Warn($"Failed to load resource with id: {requestedAssetAddress} Status: {reason}");
    }
}
