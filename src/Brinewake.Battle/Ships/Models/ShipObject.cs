namespace Brinewake.Battle.Ships.Models;

/// <summary>The visible ship: its deck with all item models, and the state of its hull.</summary>
public sealed partial class ShipObject : Component
{
    public readonly record struct VisualSettings(bool showSails, bool showCaptain);

    /// <summary>The objects that a hull upgrade shows and hides.</summary>
    public sealed class UpgradeDecor { public SceneObject[] objectsForHide = [], objectsForShow = []; }

    const float DamageSeconds = 0.5f, SinkSeconds = 12;
    const float NewUpgradeSeconds = 0.7f, NewUpgradeShine = 0.14f, NewUpgradePush = 2;
    /// <summary>The pitch of a sinking ship in degrees, and the time until it is reached.</summary>
    const float SinkingPitch = 24, PitchSeconds = 4;
    /// <summary>How long the foam over a sinking ship needs at least from her stern to her bow.</summary>
    const float FloodSeconds = 1.2f;
    /// <summary>The share of the hull that a hit must cost for the ship to flash. Bullets and fires would make her flicker.</summary>
    const float HeavyHit = 0.015f;
    const string EnemyPalette = "enemy";

    public required ShipEquipmentGrid equipmentGrid;
    public required PointsList explosionPoints;
    public float minExplosionDelay = 0.3f, maxExplosionDelay = 1;
    public required SceneObject movementEffects, moveFoam, staticFoam;
    /// <summary>The hull's collision box: missed shots fly past it, and boarding starts when two of them touch.</summary>
    public required BoxVolume shipCollider;
    public required SceneObject captainSpawnPoint;
    public float sideOffset;
    public BaseAbilityVisualLogic[] abilitiesVisualLogic = [];
    public required SceneObject effectsHolder;
    public WorldShipBattleUI? worldShipBattleUI;
    public required Template<ShipHoleBattleModel> holePrefab;
    public required Template<Fire> firePrefab;
    public float cameraDistance = 50, purchaseCameraSize, equipCameraSize, gearCameraSize;
    public Effect? tmpSmokescreen;
    public required SceneObject leftSidePoint, rightSidePoint;
    public required SceneObject rotationObject;
    public float furthestSize, boardingSize;
    public UpgradeDecor[] upgradeDecor = [];
    /// <summary>Side colour of the items on an enemy's deck.</summary>
    public Colour enemyMaterial = Colour.White;

    readonly List<ItemModelLoadRequest> requests = [];
    readonly Dictionary<AbstractEquipment, Action<AbstractEquipment>?> modelLoadCallbacks = [];
    Decals? decals;
    Template<SceneObject>? explosionEffect, explosionEffectSmall;
    Ship ship = null!;
    VisualSettings visualSettings;
    Action? onInited;
    bool isBattleMode, startExplosions;
    float explosionDelay, currentValue = 1, damageLeft;
    int itemsNotLoaded;

    public event Action? onCaptainLoaded;

    public Ship Ship => ship;
    public Vector3 LeftSideOffset => new(-sideOffset, 0, 0);
    public Vector3 RightSideOffset => new(sideOffset, 0, 0);
    public ShipEquipmentGrid EquipmentGrid => equipmentGrid;
    public BoxVolume Collider => shipCollider;
    public CaptainBattleModel? Captain { get; private set; }
    /// <summary>Follows the ship over the water, but neither rolls nor sinks with her.</summary>
    public SceneObject? AnimationsContainer { get; private set; }
    public SceneObject EffectsHolder => effectsHolder;
    public ShipRenderer shipRenderer => field ??= Object.Get<ShipRenderer>()!;
    public ShipBuoyancyManager shipBuoyancyManager => field ??= Object.Get<ShipBuoyancyManager>()!;
    public ShipRenderer ShipRenderer => shipRenderer;
    public ShipBuoyancyManager ShipBuoyancyManager => shipBuoyancyManager;
    public float PurchaseCameraSize => purchaseCameraSize;
    public float GearCameraSize => gearCameraSize;
    public float EquipCameraSize => equipCameraSize;
    public float BattleCameraFurthestSize => furthestSize;
    public float BattleCameraBoardingSize => boardingSize;
    Bounds Hull => Bounds.Of(shipCollider);

    protected override void OnCreated()
    {
        decals = Object.Find<Decals>();
        decals?.Init(Object, rotationObject, staticFoam);
        SetMovementEffects(false);
    }

    protected override void OnDestroyed() => AnimationsContainer?.Destroy();

    public void Init(Ship ship, bool isBattleMode, VisualSettings visualSettings, Action? onInited)
    {
        this.onInited = onInited;
        foreach (var part in rotationObject.Children.ToArray().Concat(equipmentGrid.decorContainer?.Children.ToArray() ?? []))
            if (part.Get<Model>() is { } model) model.Palette = ship.HasEnemyColours ? EnemyPalette : "";
        // Ability models point to the right, towards the player's opponent, and are mirrored for the enemy. Powder bags hang on both sides anyway.
        foreach (var logic in abilitiesVisualLogic) if (ship.IsEnemy && logic is not ExplosionBagsContainer)
            logic.Object.Scale = logic.Object.Scale with { X = -MathF.Abs(logic.Object.Scale.X) };
        shipRenderer.CollectMaterials();
        (this.visualSettings, this.ship, this.isBattleMode) = (visualSettings, ship, isBattleMode);
        ship.shipObject = this;
        requests.Clear();
        itemsNotLoaded = ship.Equipment.Count;
        GenerateItemModels();
        CreateCaptain();
        for (var upgrade = 1; upgrade <= ship.Data.template.MaxUpgradeLevel; upgrade++)
            UpdateUpgradeDecorVisualization(upgrade, ship.Upgrades.Contains(upgrade));
        ResourcesManager.EffectsFactory.GetOriginalAssetAsync("explosion_ship", effect => explosionEffect = effect);
        ResourcesManager.EffectsFactory.GetOriginalAssetAsync("explosion_ship_small", effect => explosionEffectSmall = effect);
        if (isBattleMode && AnimationsContainer == null) AnimationsContainer = new SceneObject(World, Object.Name + "_animations", Object.Parent);
        Enabled = true;
        shipRenderer.ShowHideRenderers(visualSettings.showSails);
    }

    void Ready() => Once.Call(ref onInited);

    // ---- items on deck

    void GenerateItemModels()
    {
        equipmentGrid.Init(ship.Data.slots, ship.Data.template.gridSize, !ship.IsEnemy);
        foreach (var item in ship.Equipment.ToArray()) CreateItemNew(item, item.SlotCoords);
        if (ship.Equipment.Count > 0) return;
        if (isBattleMode) World.Log.Error("A ship without items cannot fight");
        Ready();
    }

    public void CreateItemNew(AbstractEquipment item, Vector2Int cellCoords)
    {
        var request = new ItemModelLoadRequest(item, equipmentGrid.GetCellTransform(cellCoords), OnItemModelLoad);
        requests.Add(request);
        request.Send();
        item.OnItemDestroyedCallback = OnItemDestroyed;
    }

    void OnItemModelLoad(ItemModelLoadRequest request)
    {
        // If there are two requests for one item, only one model is created.
        if (requests.Find(other => other.Item == request.Item && !other.Arrived) is { } duplicate)
        {
            duplicate.Cancel();
            requests.Remove(duplicate);
        }
        if (EquipmentVisualizationModelFactory.Create(request.ItemModel!, request.Item, request.SpawnPoint) is { } model)
        {
            model.Object.Rotation = Turning.FromYaw(equipmentGrid.Align == ShipEquipmentGrid.GridRotation.RightShip ? 180 : 0);
            if (ship.IsEnemy) model.ReflectForOpponent(ShapeHelper.IsAsymmetric(request.Item.Data.shape));
            if (ship.HasEnemyColours) PaintAsEnemy(model);
            if (!isBattleMode) LobbyEventManager.SendEvent(LobbyEvents.EquipmentModelCreated, model);
        }
        modelLoadCallbacks.GetValueOrDefault(request.Item)?.Invoke(request.Item);
        if (--itemsNotLoaded == 0) Ready();
    }

    void PaintAsEnemy(EquipmentVisualizationModel item)
    {
        foreach (var part in item.Object.FindAll<Model>()) if (part.Colour == Colour.White) part.Colour = enemyMaterial;
    }

    /// <summary>For items created during a battle. The ship does not count as loading because of them.</summary>
    public void GenerateSummonedItemObject(AbstractEquipment item, Action<AbstractEquipment>? onModelLoaded)
    {
        modelLoadCallbacks[item] = onModelLoaded;
        CreateItemNew(item, item.SlotCoords);
    }

    public void BreakEquipmentLoad() => requests.ForEach(request => request.Cancel());

    void OnItemDestroyed(AbstractEquipment item)
    {
        ship.OnItemDestroyed(item);
        worldShipBattleUI?.ItemDestroyed(item);
    }

    public void CreateWeaponSpecialNodesForUI(IEnumerable<WeaponSpecialNode> nodes)
    {
        if (worldShipBattleUI == null) return;
        worldShipBattleUI.Init(equipmentGrid.Object.Position);
        foreach (var node in nodes) if (node.isPlayer != ship.IsEnemy) worldShipBattleUI.CreateNode(node);
    }

    // ---- the captain

    /// <summary>The captain's model at the wheel, or a sailor's if the captain fights among the crew.</summary>
    public void CreateCaptain()
    {
        if (!ship.IsFort) CreateCaptainObject(GetCaptainModelId(ship.captainUnit == null ? ship.Captain?.templateId : null));
    }

    /// <summary>The captain goes down with his ship. If he is still on her deck, he takes the wheel for that.</summary>
    public void ShowLastStand()
    {
        if (ship.IsFort) return;
        if (!IsCaptainOnDeck) Captain?.EnableDeathState();
        else CreateCaptainObject(GetCaptainModelId(ship.Captain?.templateId), () => Captain!.EnableDeathState());
    }

    public bool IsCaptainOnDeck =>
        ship.captainUnit is { IsDestroyed: false, CrewNode: { } node } && node.CurrentNode.OnPlayerShip != ship.IsEnemy;

    string GetCaptainModelId(string? captain)
    {
        var id = captain ?? GameParameters.defaultCaptain;
        if (CaptainTemplateList.Contains(id)) return CaptainTemplateList.Get(id).model;
        throw new InvalidOperationException($"Bad captain {id}. Captains count: {CaptainTemplateList.Count} Last battle type: {UserProfile.currentBattleType} " +
            $"Parameters is null: {UserProfile.battleParameters == null}  IsPlayer: {!ship.IsEnemy}");
    }

    void CreateCaptainObject(string model, Action? created = null)
    {
        ResourcesManager.ItemObjectsFactory.GetOriginalAssetAsync("Captains/" + model, template =>
        {
            if (Object.Destroyed) return;
            if (Captain.Exists()) Captain.Object.Destroy();
            Captain = template.Copy(captainSpawnPoint).Get<CaptainBattleModel>()!;
            Captain.UpdateClothColor(!ship.HasEnemyColours);
            (Captain.TemplateId, Captain.Unit) = (model, ship.captainUnit);
            onCaptainLoaded?.Invoke();
            Captain.ShowCaptainModel(visualSettings.showCaptain);
            created?.Invoke();
        });
    }
}
