namespace Brinewake.Core.Loading;

/// <summary>
/// Loads assets of one kind from one folder. Each is loaded once, and failures are remembered until <see cref="Clear"/>. An asset already loaded is
/// returned inside the call, any other after the next tick, so callers must handle both.
/// </summary>
public abstract class AbstractResourcesFactory<T> : Component, IAssetsFactory where T : class
{
    readonly Dictionary<string, AbstractAsyncLoadRequest<T>> requests = [];
    readonly Dictionary<string, T?> completedCache = [];

    public string folder = "";
    /// <summary>Seconds after which a load counts as failed.</summary>
    public int loadingLimit = 10;

    public string GetResourcePath(string id) => folder.Length == 0 ? id : folder + "/" + id;

    public void GetOriginalAssetAsync(string resourceId, Action<T>? callback, Action? errorCallback = null)
    {
        if (completedCache.TryGetValue(resourceId, out var asset))
        {
            if (asset != null) callback?.Invoke(asset);
            else errorCallback?.Invoke();
            return;
        }
        if (!requests.TryGetValue(resourceId, out var request)) request = Send(resourceId);
        request.AddCallback(callback, errorCallback);
    }

    AbstractAsyncLoadRequest<T> Send(string id)
    {
        var address = GetResourcePath(id);
        var request = requests[id] = new(address);
        request.TimeLimit = Run(GiveUp(id, request));
        Load(address, found => Complete(id, request, found, "missing"));
        return request;
    }

    /// <summary>Answers later, with null if the asset does not exist.</summary>
    protected virtual void Load(string address, Action<T?> answer) => World.Assets.Get<T>(address, answer, () => answer(null));

    IEnumerator<Wait> GiveUp(string id, AbstractAsyncLoadRequest<T> request)
    {
        yield return Wait.RealSeconds(loadingLimit);
        Complete(id, request, null, "out of time");
    }

    void Complete(string id, AbstractAsyncLoadRequest<T> request, T? asset, string reason)
    {
        if (requests.GetValueOrDefault(id) != request)
        {
            // An asset that arrives after the time limit is still kept for later requests.
            if (asset != null && completedCache.ContainsKey(id)) completedCache[id] = asset;
            return;
        }
        requests.Remove(id);
        completedCache[id] = asset;
        request.TimeLimit?.Stop();
        request.Finish(asset, World.Log, reason);
    }

    /// <summary>Removes callbacks from a running load, which goes on for the others.</summary>
    public void CancelAssetAsynLoad(string resourceId, Action<T>? callback, Action? errorCallback = null) =>
        requests.GetValueOrDefault(resourceId)?.RemoveCallback(callback, errorCallback);

    /// <summary>Drops all running loads; none of their callbacks will run.</summary>
    public void ClearAllAssetAsynLoad()
    {
        foreach (var request in requests.Values) request.TimeLimit?.Stop();
        requests.Clear();
    }

    /// <summary>Drops all loaded assets and remembered failures.</summary>
    public void Clear() => completedCache.Clear();

    /// <summary>Returns the asset immediately, or null.</summary>
    public T? GetOriginalAsset(string id, bool logErrorIsEnable = true)
    {
        if (completedCache.TryGetValue(id, out var known)) return known;
        if (World.Assets.Load(GetResourcePath(id), typeof(T)) is T asset) return completedCache[id] = asset;
        var fault = $"{Object.Name}: loading error Type: {typeof(T).Name} Path: {GetResourcePath(id)}";
        if (logErrorIsEnable) World.Log.Error(fault);
        else World.Log.Warn(fault);
        return null;
    }
}
