/*
 * Asks for the model at the item's own path and, if that fails, for a plain one chosen by the
 * item's type. Both end in OnLoaded, which reports to the callback unless the spawn point is
 * destroyed or the request was cancelled.
 */
namespace Brinewake.Battle.Ships.Models;

/// <summary>Loads the model of one item. If it is missing, a generic model of the same type is used.</summary>
public sealed class ItemModelLoadRequest(AbstractEquipment item, SceneObject spawnPoint, Action<ItemModelLoadRequest> onComplete)
{
    Action<ItemModelLoadRequest>? onComplete = onComplete;

    public AbstractEquipment Item => item;
    public SceneObject SpawnPoint => spawnPoint;
    public Template<SceneObject>? ItemModel { get; private set; }
    public bool Arrived => ItemModel != null;

    public void Send() => ResourcesManager.ItemObjectsFactory.GetOriginalAssetAsync(item.Get3DObjectPath(), OnLoaded, OnFailed);

    public void Cancel()
    {
        if (Arrived) return;
        // Keeps a plain model that still arrives from being reported, since the call below names
        // only the item's own path.
        onComplete = null;
        ResourcesManager.ItemObjectsFactory.CancelAssetAsynLoad(item.Get3DObjectPath(), OnLoaded, OnFailed);
    }

    void OnLoaded(Template<SceneObject> model)
    {
        // Stored first, because the callback reads it.
        ItemModel = model;
        if (!spawnPoint.Destroyed) onComplete?.Invoke(this);
    }

    void OnFailed()
    {
        World.Current.Log.Info($"No model '{item.Get3DObjectPath()}': a plain one stands in for it");
        ResourcesManager.ItemObjectsFactory.GetOriginalAssetAsync("Plain/" + item.Data.Type, OnLoaded);
    }
}
