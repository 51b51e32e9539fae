/*
 * Plays sound, dust and animation when an item is put on the deck or taken off. With an animation
 * controller, OnEquip starts the animation, and the sound and dust wait until it reports that the
 * ground is reached; without one they follow at once. The effect assets load asynchronously from
 * OnCreated, so PlayWhenLoaded holds an effect back until its asset is there.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>Visual and sound effects of an item's model while the player edits his deck.</summary>
public class ItemEquipmentModel : Component
{
    /// <summary>Whether dust rises at the model or at each cell under it.</summary>
    public enum EquipEffectMode { Model, Slots }

    IAudioService? audioPlayer;
    /// <summary>
    /// The item last equipped, needed to find the cells under it when the dust rises.
    /// </summary>
    BaseItem? card;

    public SceneObject? normalModel;
    public EquipEffectMode equipEffectMode = EquipEffectMode.Slots;
    public string equipSound = "item_create", dropSound = "item_demount";
    public EquipAnimationController? animationController;

    public Template<SceneObject>? EquipEffect { get; private set; }
    public Template<SceneObject>? DropEffect { get; private set; }

    /// <summary>
    /// The component stays disabled until Enable is called.
    /// </summary>
    public ItemEquipmentModel() => Enabled = false;

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated()
    {
        // A controller assigned beforehand wins; otherwise one is looked for on the same object,
        // and it may remain null.
        animationController ??= Object.Get<EquipAnimationController>();
        if (animationController != null)
        {
            animationController.onGroundReached += OnGroundReached;
            animationController.onEquipAnimationDone += OnEquipAnimationDone;
        }
        ResourcesManager.EffectsFactory.GetOriginalAssetAsync("item_equip", effect => EquipEffect = effect);
        ResourcesManager.EffectsFactory.GetOriginalAssetAsync("item_drop", effect => DropEffect = effect);
    }

    protected override void OnDestroyed()
    {
        // Mirrors the subscriptions in OnCreated, so the controller does not call a destroyed
        // model.
        if (animationController == null) return;
        animationController.onGroundReached -= OnGroundReached;
        animationController.onEquipAnimationDone -= OnEquipAnimationDone;
    }

    public void Enable()
    {
        Enabled = true;
        animationController?.Enable();
        animationController?.PlayAnimation(EquipAnimationController.Animation.Idle);
    }

    public void OnStartDrag() => animationController?.PlayAnimation(EquipAnimationController.Animation.Drag);

    public void OnDrop()
    {
        // The sound plays at once, while the effect may still have to load.
        audioPlayer?.Play(dropSound);
        Run(PlayWhenLoaded(() => DropEffect != null, PlayDropEffect));
    }

    public void OnEquip(BaseItem card)
    {
        // Has to be stored before the animation starts, because PlayPlaceEffect reads it later.
        this.card = card;
        if (animationController != null) animationController.PlayAnimation(EquipAnimationController.Animation.Equip);
        else OnGroundReached();
    }

    /// <summary>
    /// Reached through the controller's event or directly from OnEquip, so the landing is the same
    /// with and without animation.
    /// </summary>
    void OnGroundReached()
    {
        audioPlayer?.Play(equipSound);
        Run(PlayWhenLoaded(() => EquipEffect != null, PlayPlaceEffect));
    }

    void OnEquipAnimationDone() => animationController!.PlayAnimation(EquipAnimationController.Animation.Idle);

    static IEnumerator<Wait> PlayWhenLoaded(Func<bool> isLoaded, Action play)
    {
        // An asset that is already there skips the wait.
        if (!isLoaded()) yield return Wait.Until(isLoaded);
        play();
    }

    /// <summary>Spawned separately, since it lasts longer than the item.</summary>
    protected virtual void PlayDropEffect() => ObjectPool.Spawn(DropEffect!, Object.WorldPosition, Quaternion.Identity);

    protected virtual void PlayPlaceEffect()
    {
        // Model mode raises one cloud, at normalModel or else at this object. Slots mode raises
        // one per cell, so an item on three cells gives three, and none if the item has vanished
        // while the effect was awaited.
        if (equipEffectMode == EquipEffectMode.Model) Raise(normalModel ?? Object);
        else if (card.Exists()) foreach (var cell in card.GetSlots()) Raise(cell.Object);

        void Raise(SceneObject place) => ObjectPool.Spawn(EquipEffect!, place.WorldPosition, Quaternion.Identity);
    }
}
