namespace Brinewake.Battle.Buffs;

/// <summary>The ice around a frozen sailor or gun. If it is loaded only after the thaw, it is not shown.</summary>
sealed class FreezeEffect
{
    const string Key = "crew_freeze";
    CrewFreeze? effect;
    EquipmentVisualizationModel? holder;

    public void Show(EquipmentVisualizationModel? model)
    {
        holder = model;
        if (model != null) ResourcesManager.EffectsFactory.GetOriginalAssetAsync(Key, OnLoaded);
    }

    void OnLoaded(Template<SceneObject>? asset)
    {
        if (asset == null || !holder.Exists()) return;
        effect = asset.Copy(holder.Object).Get<CrewFreeze>();
        effect?.Enable();
    }

    public void Hide()
    {
        if (effect.Exists()) effect.Melt();
        else if (holder != null) ResourcesManager.EffectsFactory.CancelAssetAsynLoad(Key, OnLoaded);
        holder = null;
    }
}
