namespace Brinewake.Core.Loading;

/// <summary>
/// Loads assets of one kind from one folder. Each is loaded once, however many ask for it, and a failure stays one until <see cref="Clear"/>.
/// An asset that is there already is answered inside the call, any other after the next tick: callers stand both.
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

    /// <summary>Answers later, with nothing when there is no such asset.</summary>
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
            // What comes after the time limit still serves those who ask from now on.
            if (asset != null && completedCache.ContainsKey(id)) completedCache[id] = asset;
            return;
        }
        requests.Remove(id);
        completedCache[id] = asset;
        request.TimeLimit?.Stop();
        request.Finish(asset, World.Log, reason);
    }

    /// <summary>Takes callbacks off a load under way; it goes on for the others.</summary>
    public void CancelAssetAsynLoad(string resourceId, Action<T>? callback, Action? errorCallback = null) =>
        requests.GetValueOrDefault(resourceId)?.RemoveCallback(callback, errorCallback);

    /// <summary>Forgets every load under way: none of its callbacks will run.</summary>
    public void ClearAllAssetAsynLoad()
    {
        foreach (var request in requests.Values) request.TimeLimit?.Stop();
        requests.Clear();
    }

    /// <summary>Drops what has been loaded, failures included.</summary>
    public void Clear() => completedCache.Clear();

    /// <summary>The asset now, or nothing.</summary>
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
