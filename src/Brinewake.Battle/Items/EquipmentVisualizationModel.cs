/*
 * Binds a scene model to its battle item: Init stores the item, gives it a panel in the battle's
 * UI, connects the hit effects and shows the intact model. From creation to destruction the model
 * is in a per-world list. Events for hits, destroyed sections and unequipped items reach every
 * model, so each handler first checks whether its own item is concerned. UIPosition places the
 * panel by the ships' current range, which ShipsMovementController shares.
 */
namespace Brinewake.Battle.Items;

/// <summary>The scene model of one item on a deck.</summary>
public abstract class EquipmentVisualizationModel : Component
{
    static readonly PerWorld<List<EquipmentVisualizationModel>> all = new();
    /// <summary>All item models of the scene, which shots, hooks and flames can hit.</summary>
    public static IReadOnlyList<EquipmentVisualizationModel> All => all.Value;

    public Template<ItemBattlePanel>? itemPanelPrefab;
    /// <summary>The point that shots at this item are aimed at.</summary>
    public required SceneObject aimTargetPoint;
    public required SceneObject normalModel;
    public SceneObject? brokenModel;
    /// <summary>Position of the item's panel relative to the model. A height between the two below is added, depending on the distance.</summary>
    public Vector3 uiOffset;
    public float heightFar, heightNear;
    public BoxVolume? normalModelCollider;
    public EquipmentBattleEffects? equipmentBattleEffects;
    public Template<ParticleSystemEffect>? hitEffect;
    public string hitSoundId = "";

    AbstractEquipment? abstractItem;
    protected IAudioService audioPlayer = null!;
    void Construct(IAudioService audioPlayer) => this.audioPlayer = audioPlayer;

    public ItemBattlePanel? uiPanel { get; private set; }
    public bool HasItem => abstractItem != null;
    /// <summary>
    /// Throws until Init has run, so check HasItem where a model may still be empty.
    /// </summary>
    public AbstractEquipment AbstractItem => abstractItem ?? throw new InvalidOperationException($"{Object} shows no item yet");
    public SceneObject AimTargetPoint => aimTargetPoint;
    public SceneObject NormalModel => normalModel;
    public ItemBattlePanel? UIPanel => uiPanel;
    /// <summary>
    /// A failed search is not remembered and is repeated on the next access.
    /// </summary>
    public EquipmentBattleEffects? EquipmentEffects => equipmentBattleEffects ??= Object.Find<EquipmentBattleEffects>();
    protected static bool InBattle => BattleEventManager.DoesInstanceExist();

    protected override void OnCreated()
    {
        all.Value.Add(this);
        if (InBattle) ObjectPool.Prepare(hitEffect);
        this.Listen(LobbyEvents.ItemUnequipped, OnItemUnequipped);
        this.Listen(BattleEvents.ProjectileHit, OnProjectileHit);
        this.Listen(BattleEvents.ShipSectionDestroyed, OnSectionDestroyed);
    }

    protected override void OnDestroyed()
    {
        all.Value.Remove(this);
        // The panel hangs under the UI container, not under this model, so it has to be removed
        // separately.
        if (uiPanel.Exists()) uiPanel.Object.Destroy();
    }

    public virtual void Init(AbstractEquipment item)
    {
        abstractItem = item;
        // Without a battle UI the model gets no panel, and the icon and health bar methods below
        // do nothing.
        if (AbstractBattleUI.DoesInstanceExist() && itemPanelPrefab != null)
        {
            uiPanel = itemPanelPrefab.Copy(AbstractBattleUI.Instance.UI3DContainer);
            uiPanel.Init(item, this, uiOffset);
        }
        EquipmentEffects?.Init(item);
        SetModelBroken(false);
    }

    void OnItemUnequipped(object? view)
    {
        if (view is IEquipmentView { EquipmentModel: { } item } && item == abstractItem) Object.Destroy();
    }

    void OnSectionDestroyed(object? item)
    {
        // Without HasItem, an event that carries null would match a model that has no item yet.
        if (HasItem && item == abstractItem) OnItemDestroyed();
    }

    /// <summary>Called when this model's item has been destroyed.</summary>
    protected virtual void OnItemDestroyed() => SetModelBroken(true);

    void OnProjectileHit(object? data)
    {
        // Lets through only bullets shot by crew at a node whose item is shown by this model.
        if (data is not ProjectileHitData { attack: CrewRangeAttack { damageType: DamageType.Bullet, targetNode: { } target } attack } hit
            || target.Item.Model != this)
            return;
        if (hitEffect != null && normalModelCollider != null) ShowHit(attack, hit.hitCoords);
        if (hitSoundId.Length > 0) audioPlayer.Play(hitSoundId, hit.hitCoords);
    }

    void ShowHit(CrewRangeAttack attack, Vector3 hitCoords)
    {
        var own = Bounds.Of(normalModelCollider!);
        // Without a shooter's box, the own centre replaces it; the distance test below then fails
        // and the reported hit point is kept.
        var shooter = attack.owner?.Item.Model?.normalModelCollider is { } collider ? Bounds.Of(collider).Centre : own.Centre;
        var (place, direction) = (hitCoords, hitCoords - own.Centre);
        // Closer than 0.00001 units there is no usable direction, and normalizing would divide by
        // almost nothing.
        if (Vector3.DistanceSquared(own.Centre, shooter) >= 1e-10f)
        {
            var along = Vector3.Normalize(own.Centre - shooter);
            // Puts the effect where the line of fire enters the box: with the shooter at x = 0 and
            // a way of 4 along x, that is x = 4. If Enter finds no way, the box's nearest point is
            // used.
            place = own.Enter(shooter, along) is { } way ? shooter + way * along : own.Nearest(shooter);
            direction = shooter - place;
        }
        ObjectPool.Spawn(hitEffect!, place, Turning.Along(direction), Object);
    }

    /// <summary>Where the item's panel is shown in the scene.</summary>
    public Vector3 UIPosition
    {
        get
        {
            // The sideways offset is mirrored on the enemy's ship; without an item or a graph node
            // it stays as set.
            var offset = abstractItem?.GraphNode is { CurrentNode.OnPlayerShip: false } ? uiOffset with { X = -uiOffset.X } : uiOffset;
            // With heightNear 1 and heightFar 3, a range of 0.5 gives a height of 2.
            var height = float.Lerp(heightNear, heightFar, Math.Clamp(ShipsMovementController.RangeProgress, 0, 1));
            return Object.WorldPosition + Vector3.TransformNormal(offset, Object.ToWorld) + height * Vector3.UnitY;
        }
    }

    public virtual void SetModelBroken(bool value)
    {
        if (normalModelCollider != null) normalModelCollider.Object.Active = !value;
        normalModel.Active = !value;
        if (brokenModel != null) brokenModel.Active = value;
    }

    public virtual void ReflectForOpponent(bool isAsymmetric)
    {
        if (!isAsymmetric) return;
        ReflectObject(normalModel, true, true);
        ReflectObject(brokenModel, true, true);
    }

    /// <summary>
    /// Negates X, so a second call with the same arguments restores the object; reflect each model
    /// only once.
    /// </summary>
    protected static void ReflectObject(SceneObject? obj, bool reflectPosition, bool reflectScale)
    {
        if (obj == null) return;
        if (reflectScale) obj.Scale = obj.Scale with { X = -obj.Scale.X };
        if (reflectPosition) obj.Position = obj.Position with { X = -obj.Position.X };
    }

    public void ShowStateIcon(ItemStateIcons.Icon icon) => uiPanel?.AddStateIcon(icon);
    public void RemoveStateIcon(ItemStateIcons.Icon icon) => uiPanel?.RemoveStateIcon(icon);
    public void RemoveAllStateIcons() => uiPanel?.RemoveAllStateIcons();
    /// <summary>
    /// The ratio is not evaluated without a panel, so this does not throw before Init.
    /// </summary>
    public void UpdateHealthBar() => uiPanel?.UpdateHealthBarProgress(AbstractItem.HpRatio);
}
