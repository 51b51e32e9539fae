/*
 * Keeps a panel over one item in step with its health, shields, ability and reload. Init
 * subscribes to the item's events through ListenTo and the Follow overloads, and each subscription
 * adds its own removal to release, which OnDestroyed runs. Event handlers set a bar and wake its
 * Fading part; OnFrame then places the panel, polls a gun's reload and crew, and lets the parts
 * fade. State icons are counted per icon, so calls to AddStateIcon and RemoveStateIcon must be
 * paired.
 */
namespace Brinewake.Battle.Hud;

/// <summary>The bars and signs that float above an item on deck.</summary>
public sealed class ItemBattlePanel : Component
{
    /// <summary>A part of the panel that is shown for a while after each change and then fades.</summary>
    public sealed class Fading
    {
        public required Group group;
        public bool autoHide = true;
        public float hideTime = 0.4f, hideDelay;
        float timer, delay;

        public void Start() => group.Alpha = autoHide ? 0 : 1;

        public void Wake()
        {
            // Without autoHide the alpha stays as Start or Hide left it.
            if (autoHide) (group.Alpha, timer, delay) = (1, hideTime, hideDelay);
        }

        public void Hide() => group.Alpha = 0;

        public void Advance(float seconds)
        {
            if (!autoHide || group.Alpha <= 0) return;
            // The delay runs out first, then alpha is the share of hideTime left: with 0.4
            // seconds, 0.1 seconds of fading gives 0.3 / 0.4 = 0.75.
            if (delay > 0) delay -= seconds;
            else if (timer > 0) group.Alpha = Math.Clamp((timer -= seconds) / hideTime, 0, 1);
        }
    }

    public sealed class DebugIconData
    {
        public ItemType itemType;
        public required Sprite typeIcon;
    }

    /// <summary>Narrower than for guns, since sailors stand closer together.</summary>
    const float CrewBarWidth = 40;
    static readonly Vector2 SignSize = new(72, 26);
    /// <summary>Seconds after which a gun without crew says so. Gunners often change places.</summary>
    const float DesertedSeconds = 1;

    sealed class StateIconData
    {
        public required SceneObject iconObject;
        /// <summary>
        /// Starts at 1 because the request that creates the icon counts too.
        /// </summary>
        public int requestsCount = 1;
    }

    public required DoubleProgressBar healthBar, shieldHealthBar;
    public required Bar abilityBarSlider, reloadBar;
    public required SceneObject abilityBar, reloadBarContainer, stateIconContainer, missIndicator, evadeIndicator, critIndicator;
    public required Fading health, ability, reload, shieldHealth;
    public required ItemStateIcons stateIconSettings;
    public required Template<SceneObject> stateIconPrefab;
    // ---- debug displays, enabled by game parameters
    public required Text debuffsText;
    public required Image debugTypeIcon;
    public DebugIconData[] icons = [];

    readonly Dictionary<ItemStateIcons.Icon, StateIconData> displayedIcons = [];
    AbstractEquipment item = null!;
    EquipmentVisualizationModel itemModel = null!;
    Weapon? weapon;
    float desertedFor;
    Camera? mainCamera;
    /// <summary>
    /// Collects one removal per subscription; without it the item would keep calling a destroyed
    /// panel.
    /// </summary>
    Action? release;

    public void Init(AbstractEquipment item, EquipmentVisualizationModel itemModel, Vector3 modelOffset)
    {
        RemoveAllStateIcons();
        (this.item, this.itemModel) = (item, itemModel);
        mainCamera = CameraManager.DoesInstanceExist() ? CameraManager.Instance.cam : null;
        // The optional bars are switched off first, because ListenTo switches on those that this
        // kind of item needs.
        abilityBar.Active = reloadBarContainer.Active = shieldHealthBar.Object.Active = false;
        // Must run before ListenTo, whose first updates wake parts that Start would hide again.
        foreach (var part in new[] { health, ability, reload, shieldHealth }) part.Start();
        ListenTo(item);
        healthBar.ColorSlider(item.BaseSlot is { ship.IsEnemy: true });
        item.onHealthChanged += UpdateHealthBar;
        release += () => item.onHealthChanged -= UpdateHealthBar;
        missIndicator.Active = evadeIndicator.Active = critIndicator.Active = false;
        UpdateDebugIcon(item.Data.Type);
        // Sets the starting length without waking the part, so an auto-hiding health bar stays
        // unseen until the first health change.
        healthBar.SetNormalizedProgress(item.HpRatio);
    }

    void ListenTo(AbstractEquipment item)
    {
        switch (item)
        {
            case Weapon gun:
                weapon = gun;
                reloadBarContainer.Active = gun.ShowReloadIndicator;
                break;
            case Crew crew:
                healthBar.Rect.Width = CrewBarWidth;
                if (crew is Captain captain) Follow(captain);
                if (crew.GetBattleAbility<ShieldBearer>() is { } bearer) Follow(bearer);
                break;
            case ShieldAbove canopy: Follow(canopy); break;
            // These kinds need no further events, and are listed so that they do not reach the
            // exception.
            case { Data.Type: ItemType.ArmorDirect or ItemType.Barrel or ItemType.RumBarrel or ItemType.Spikes }: break;
            default: throw new InvalidOperationException($"Unknown item typr {item.Data.Type} Template id: {item.TemplateId}");
        }
    }

    void Follow(Captain captain)
    {
        captain.onAPAbilityProgressChanged += UpdateAbilityBar;
        release += () => captain.onAPAbilityProgressChanged -= UpdateAbilityBar;
        UpdateAbilityBar(0);
        abilityBar.Active = true;
    }

    void Follow(ShieldBearer bearer)
    {
        bearer.onShieldHealthUpdate += UpdateForceFieldHealthBar;
        release += () => bearer.onShieldHealthUpdate -= UpdateForceFieldHealthBar;
        UpdateForceFieldHealthBar(1);
        shieldHealthBar.Object.Active = true;
    }

    void Follow(ShieldAbove canopy)
    {
        canopy.onForceFieldReloading += UpdateReloadBarForShieldAbove;
        canopy.onForceFieldHealthChanged += UpdateForceFieldHealthBar;
        release += () =>
        {
            canopy.onForceFieldReloading -= UpdateReloadBarForShieldAbove;
            canopy.onForceFieldHealthChanged -= UpdateForceFieldHealthBar;
        };
        shieldHealthBar.Object.Active = true;
        shieldHealth.Hide();
    }

    protected override void OnDestroyed() => release?.Invoke();

    protected override void OnFrame(float seconds)
    {
        // Frames may arrive before Init has set the item.
        if (item == null) return;
        // After the end, nothing should cover the winners.
        if (item.IsDestroyed || item.BaseSlot is { ship.IsDestroyed: true } || !itemModel.Exists() || BattleLogic.Instance.IsBattleEnded)
        {
            Object.Active = false;
            return;
        }
        if (mainCamera.Exists()) WorldPoints.Hang(Rect, mainCamera, itemModel.UIPosition);
        if (weapon is { ShowReloadIndicator: true }) UpdateReloadBar();
        if (weapon != null) UpdateCrewSign(weapon, seconds);
        // Fading waits while the pale trail is still delayed or shrinking, or the loss would
        // vanish before it was seen.
        if (!healthBar.ShowingAnimation) health.Advance(seconds);
        ability.Advance(seconds);
        if (!shieldHealthBar.ShowingAnimation) shieldHealth.Advance(seconds);
        reload.Advance(seconds);
        if (GameParameters.DebuffDebugUI) UpdateDebuffsText();
    }

    // ---- bars

    public void UpdateHealthBar(DamageInfo damageInfo)
    {
        // Reads the ratio from the item, whose health has already changed when the event comes,
        // and ignores damageInfo.
        var ratio = item.HpRatio;
        healthBar.SetNormalizedProgress(ratio);
        health.Wake();
        if (ratio > 0) return;
        // Has to follow Wake, which has just set the alpha to 1.
        health.Hide();
        reloadBarContainer.Active = false;
    }

    /// <summary>
    /// Unlike UpdateHealthBar, this does not wake the part, so a faded bar stays faded.
    /// </summary>
    public void UpdateHealthBarProgress(float healthRatio) => healthBar.SetNormalizedProgress(healthRatio);

    public void UpdateAbilityBar(float progress)
    {
        abilityBarSlider.Value = progress;
        ability.Wake();
    }

    public void UpdateForceFieldHealthBar(float healthRatio)
    {
        shieldHealthBar.SetNormalizedProgress(healthRatio);
        shieldHealth.Wake();
        if (healthRatio <= 0) shieldHealth.Hide();
    }

    public void UpdateReloadBar()
    {
        // Needs a panel initialised for a Weapon; for other items the field is null and this
        // throws.
        reloadBar.Value = weapon!.ReloadRatio;
        reload.Wake();
        if (reloadBar.Value <= 0) reload.Hide();
    }

    public void UpdateReloadBarForShieldAbove(float reloadProgress)
    {
        // The event's progress runs opposite to the bar: 0.25 shows 0.75, and 0 switches the
        // container off.
        reloadBar.Value = 1 - reloadProgress;
        reload.Wake();
        reloadBarContainer.Active = reloadProgress != 0;
    }

    // ---- state icons: each is shown as long as anything requests it

    public void AddStateIcon(ItemStateIcons.Icon icon)
    {
        if (displayedIcons.TryGetValue(icon, out var shown))
        {
            // Two requests for one icon show it once, and it then takes two removals to clear it.
            shown.requestsCount++;
            return;
        }
        var data = stateIconSettings.GetIconData(icon);
        var sign = stateIconPrefab.Copy(stateIconContainer);
        var image = sign.Find<Image>()!;
        (image.Sprite, image.Colour) = (data.sprite, data.color);
        displayedIcons[icon] = new() { iconObject = sign };
    }

    public void RemoveStateIcon(ItemStateIcons.Icon icon)
    {
        // An icon that is not shown is ignored, so its count cannot go below zero.
        if (!displayedIcons.TryGetValue(icon, out var shown) || --shown.requestsCount > 0) return;
        displayedIcons.Remove(icon);
        shown.iconObject.Destroy();
    }

    public void RemoveAllStateIcons()
    {
        // Forgets open requests as well; a later RemoveStateIcon for one of them does nothing
        // unless the icon was added again.
        stateIconContainer.DestroyChildren();
        displayedIcons.Clear();
    }

    /// <summary>During boarding everybody fights, so guns are no longer missed.</summary>
    void UpdateCrewSign(Weapon gun, float seconds)
    {
        // Read before the timer changes, so that crossing the limit is seen once. Adding the icon
        // every frame would pile up requests that one removal could not clear.
        var wasDeserted = desertedFor >= DesertedSeconds;
        // A gun on a slot that is still locked takes no part in the battle and has no node.
        var isMissed = BattleLogic.Instance.Rules is { IsShooting: true } && gun is { GraphNode: WeaponNode, HasCrew: false };
        // One frame with crew starts the count anew: 0.9 seconds without, a moment of service,
        // then 0.9 more shows no icon.
        desertedFor = isMissed ? desertedFor + seconds : 0;
        var isDeserted = desertedFor >= DesertedSeconds;
        if (isDeserted && !wasDeserted) AddStateIcon(ItemStateIcons.Icon.Cross);
        else if (wasDeserted && !isDeserted) RemoveStateIcon(ItemStateIcons.Icon.Cross);
    }

    // ---- signs

    public void ShowMissIndicator()
    {
        // Skipped while another panel's sign is in use nearby; the panel's own running sign does
        // not count and is restarted.
        if (!EquipmentVisualizationModel.All.Any(model => model.UIPanel is { missIndicator.InUse: true } other && IsNear(other)))
            Restart(missIndicator);
    }

    /// <summary>If two signs overlapped, neither could be read.</summary>
    bool IsNear(ItemBattlePanel other)
    {
        // Both distances must be small: 50 across and 20 up is near, 50 across and 30 up is not.
        var way = Vector2.Abs(Rect.Offset - other.Rect.Offset);
        return other != this && way.X < SignSize.X && way.Y < SignSize.Y;
    }

    public void HideMissIndicator() => missIndicator.Active = false;
    public void ShowEvadeIndicator() => Restart(evadeIndicator);
    public void HideEvadeIndicator() => evadeIndicator.Active = false;
    public void ShowCritIndicator() => Restart(critIndicator);
    public void HideCritIndicator() => critIndicator.Active = false;

    static void Restart(SceneObject sign)
    {
        // Switching off first makes a sign that is already on enable again, which is where
        // MissIndicator begins its animation.
        sign.Active = false;
        sign.Active = true;
    }

    void UpdateDebugIcon(ItemType type)
    {
        debugTypeIcon.Object.Active = GameParameters.debugBattleItemIcons;
        debugTypeIcon.Sprite = Array.Find(icons, icon => icon.itemType == type)?.typeIcon;
    }

    void UpdateDebuffsText()
    {
        if (item is not Crew crew || !GameParameters.DebuffForCrewEnable) return;
        var step = crew.BaseSlot?.ship.ShipDebuffs?.CurrentStep ?? 0;
        // Rebuilt whole, so debuffs that have ended drop out; a parameter for which GetParameter
        // returns null adds no line.
        debuffsText.Value = string.Concat(crew.buffs.OfType<ParamModDebuff>().Select(debuff =>
            crew.GetParameter(debuff.Param) is { } value ? $"{debuff.Param}: {step} | {value.GetOriginal()}/{value.Get()}\n" : ""));
    }
}
