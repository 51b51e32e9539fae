/*
 * Drives the figure of one sailor from the states of his Crew object. Init ties the two together;
 * later changes arrive as CrewStateChanged events and go through ChangeState, which swaps the
 * tools, stores the state and picks an animation for SetAnimationState to show. AnimationEvents
 * calls back when an attack starts and ends, for the projectile in the hand and the sound of the
 * blow. OnFrame moves the figure and its shadow, and runs the timers for the special idle and for
 * hiding the dead. The field crewState always holds the state shown last, and several steps
 * compare against it.
 */
using System.Collections.Frozen;

namespace Brinewake.Battle.Crews.Models;

/// <summary>The model of a sailor: shows his state by animations, the tools in his hand and the colours of his side.</summary>
public class CrewBattleModel : EquipmentVisualizationModel
{
    /// <summary>
    /// Both names and order matter. The names are looked up as animator states, and RangeWeaponType
    /// is cast to this enum by number, so a member inserted before AttackRangeThrow would shift the
    /// shooting animations.
    /// </summary>
    public enum CrewAnimationState
    {
        Idle, IdleAgr, Run, Dying, AttackMelee, AttackRangePistol, AttackRangeRifle, EquipmentRepair, EquipmentReload,
        AttackRangeThrow, Win, Surrender, RifleAim, PistolAim, Jump, ThrowAim, Heal, CannonRepair, AttackRangeRifleShort, IdleSpecial, RangeReload,
        Hide, Stun, CastAbility,
    }
    /// <summary>The values match the shooting animations.</summary>
    public enum RangeWeaponType { None = 0, Pistol = 5, Rifle = 6, Grenade = 9 }
    public enum MeleeWeaponType { None, Knife, Sabre, Rifle }

    /// <summary>
    /// States that need nothing but an animation. Loading and aiming a cannon share one; a state
    /// that is neither here nor a case in ChangeState leaves the animator untouched.
    /// </summary>
    static readonly FrozenDictionary<CrewState, CrewAnimationState> plainStates = new Dictionary<CrewState, CrewAnimationState>
    {
        [CrewState.Standing] = CrewAnimationState.Idle,
        [CrewState.CastAbility] = CrewAnimationState.CastAbility,
        [CrewState.ReloadRange] = CrewAnimationState.RangeReload,
        [CrewState.Moving] = CrewAnimationState.Run,
        [CrewState.CannonReloading] = CrewAnimationState.EquipmentReload,
        [CrewState.CannonAiming] = CrewAnimationState.EquipmentReload,
        [CrewState.Die] = CrewAnimationState.Dying,
        [CrewState.Hide] = CrewAnimationState.Hide,
        [CrewState.Stun] = CrewAnimationState.Stun,
        [CrewState.Heal] = CrewAnimationState.Heal,
        [CrewState.CannonRepair] = CrewAnimationState.CannonRepair,
    }.ToFrozenDictionary();

    /// <summary>Sailors stand slightly off the centre of their node.</summary>
    const float Aside = 0.11f;
    const float TurnSpeed = 5;
    /// <summary>Variant of the repair animation for putting out fires.</summary>
    const int DouseClip = 1;

    public required Animator modelAnimator;
    public required AnimationEvents animationEvents;
    public SceneObject? shadow, repairHammer;
    /// <summary>Held instead of the hammer when putting out a fire.</summary>
    public SceneObject? pail;
    /// <summary>All objects that the hand can hold, and those that are ranged weapons.</summary>
    public SceneObject[] weapons = [], rangeWeapons = [];
    /// <summary>
    /// If set, ranged weapons are seen only while the sailor shoots, aims or reloads them.
    /// </summary>
    public bool rangeWeaponIsHided;
    public Model[] clothRenderers = [];
    public Colour allyMaterial, enemyMaterial;
    public RangeWeaponType rangeWeaponType = RangeWeaponType.Pistol;
    public MeleeWeaponType meleeWeaponType;
    /// <summary>The projectile in the hand, hidden while it flies.</summary>
    public SceneObject? hideableRangeAttackProjectile;
    public bool useSpecialIdle;
    /// <summary>
    /// Shortest and longest wait in seconds before the special idle animation.
    /// </summary>
    public Vector2 idleSpecialDelay = new(5, 12);

    Crew? crew;
    CrewState crewState;
    CrewBattleEffects? crewBattleEffects;
    /// <summary>
    /// Seconds left; at zero or below a timer is idle until it is set again.
    /// </summary>
    float disappearTimer, idleSpecialTimer;
    /// <summary>
    /// Remembers from the start of an attack whether it was a blow, since its end is reported
    /// without a type.
    /// </summary>
    bool strikes;
    ClipTracks? tracks;

    /// <summary>Only set in a battle.</summary>
    internal ElbowRoom? Room { get; private set; }
    public CrewBattleEffects? CrewEffects => crewBattleEffects ??= Object.Find<CrewBattleEffects>();
    /// <summary>Offset into looped animations, so that the crew does not move in unison.</summary>
    public float RandomOffset { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The event is not addressed to one figure, so OnCrewStateChanged compares the equipment
        // and ignores the other sailors.
        this.Listen(BattleEvents.CrewStateChanged, OnCrewStateChanged);
        modelAnimator.Ended += OnClipEnded;
    }

    public void Init(Crew crew)
    {
        base.Init(crew);
        this.crew = crew;
        crew.model = this;
        animationEvents.Init(crew);
        // The crew field must be set by now, because the choice of animation reads his task and
        // template. The index 0 gives a fixed first animation instead of a random one.
        ChangeState(crew.State, 0, false);
        // A sailor without a slot counts as an ally, as the pattern fails on null.
        ChangeClothColor(crew.BaseSlot is not { ship.HasEnemyColours: true });
        ResetIdleSpecialTimer();
        if (!InBattle) return;
        normalModel.Position = new(World.Random.Effects.Range(-Aside, Aside), 0, World.Random.Effects.Range(-Aside, Aside));
        // Created after the figure has been shifted, since it receives the shifted position as
        // well. Outside a battle this is not reached and Room stays null.
        Room = new(crew, normalModel, normalModel.Position);
    }

    // ---- actions

    bool IsAtFire => crew?.currentTask is FireExtinguishTask;

    void OnCrewStateChanged(object? data)
    {
        if (data is CrewStateChangedData change && change.equipment == crew) ChangeState(change.state, change.animationIndex, change.isAbility);
    }

    public void ChangeState(CrewState crewState, int animationIndex, bool isAbility)
    {
        // Must come before crewState is overwritten, because UpdateHands compares the new state
        // with the old one and would otherwise return at once.
        UpdateHands(crewState);
        // FacePlayer has turned the figure towards the camera in these two states, so the turn is
        // undone before anything else is shown.
        if (this.crewState is CrewState.Win or CrewState.Surrender) normalModel.Rotation = Quaternion.Identity;
        this.crewState = crewState;
        switch (crewState)
        {
            case CrewState.AttackMelee:
                if (isAbility) SetAnimationState(CrewAnimationState.CastAbility, animationIndex);
                else SetAnimationState(CrewAnimationState.AttackMelee);
                break;
            case CrewState.AttackRange:
                // The cast works because the numbers agree: Pistol is 5, as is AttackRangePistol,
                // and Grenade is 9, as is AttackRangeThrow.
                SetAnimationState(isAbility ? CrewAnimationState.CastAbility : (CrewAnimationState)rangeWeaponType, animationIndex);
                break;
            case CrewState.Aim or CrewState.AimWithoutTarget: SetAnimationState(AimAnimation(), 0); break;
            case CrewState.Repairing: SetAnimationState(CrewAnimationState.EquipmentRepair, IsAtFire ? DouseClip : animationIndex); break;
            // The random wait of up to 1.5 seconds keeps a winning crew from cheering in unison;
            // surrender waits up to 1 second.
            case CrewState.Win: Run(ShowLater(CrewAnimationState.Win, 1.5f)); break;
            case CrewState.Surrender: Run(ShowLater(CrewAnimationState.Surrender, 1)); break;
            default:
                // All other states control the animator themselves.
                if (plainStates.TryGetValue(crewState, out var animation)) SetAnimationState(animation, animationIndex);
                break;
        }
    }

    CrewAnimationState AimAnimation() => rangeWeaponType switch
    {
        RangeWeaponType.Pistol => CrewAnimationState.PistolAim,
        RangeWeaponType.Rifle => CrewAnimationState.RifleAim,
        RangeWeaponType.Grenade => CrewAnimationState.ThrowAim,
        _ => throw new InvalidOperationException($"{crew?.TemplateId} cannot shoot with {rangeWeaponType}"),
    };

    IEnumerator<Wait> ShowLater(CrewAnimationState animation, float longestWait)
    {
        // The sailor idles during the wait instead of carrying on with his last action.
        SetAnimationState(CrewAnimationState.Idle, 0);
        yield return Wait.Seconds(World.Random.Effects.Range(0, longestWait));
        SetAnimationState(animation);
    }

    /// <summary>Without an index, a random animation of the state is shown, so that the sailors do not all move alike.</summary>
    public void SetAnimationState(CrewAnimationState animationState, int? animationIndex = null)
    {
        // A sailor lands before the animation of his leap has ended, so its speed is reset here.
        if (modelAnimator.Current?.State == nameof(CrewAnimationState.Jump)) SetAnimationSpeed(1);
        RandomOffset = World.Random.Effects.Value;
        // The offset is handed over before the animation is shown. Figures without ClipTracks skip
        // this and are asked again next time.
        if ((tracks ??= modelAnimator.Object.Get<ClipTracks>()) is { } moving) moving.Offset = RandomOffset;
        modelAnimator.Show(animationState.ToString(), animationIndex ?? World.Random.Effects.Range(0, AnimationsCount(animationState)));
    }

    /// <summary>
    /// Counts the variants of a state, which sets the range for the random choice.
    /// </summary>
    internal int AnimationsCount(CrewAnimationState animationState) => modelAnimator.Clips.Count(clip => clip.State == animationState.ToString());

    public void SetAnimationSpeed(float speed) => modelAnimator.Speed = speed;
    /// <summary>
    /// Shows the present state again with its first animation; the tools stay as they are because
    /// the state has not changed.
    /// </summary>
    public void ResetState() => ChangeState(crewState, 0, false);

    void UpdateHands(CrewState state)
    {
        if (state == crewState) return;
        if (repairHammer != null) repairHammer.Active = state == CrewState.Repairing && !IsAtFire;
        if (pail != null) pail.Active = state == CrewState.Repairing && IsAtFire;
        var busy = state is CrewState.Repairing or CrewState.CannonReloading or CrewState.CannonRepair;
        foreach (var weapon in weapons) weapon.Active = !busy;
        var shoots = state is CrewState.AttackRange or CrewState.ReloadRange or CrewState.Aim or CrewState.AimWithoutTarget;
        // Runs after the loop above, which may just have shown the same weapon. With
        // rangeWeaponIsHided, a rifle in both lists is switched on there and off again here while
        // the sailor runs, but stays visible while he aims.
        foreach (var weapon in rangeWeapons) weapon.Active = shoots || weapon.Active && !rangeWeaponIsHided;
    }

    public void OnAttackAnimationStart(AttackEffects.AttackType attackType)
    {
        strikes = attackType == AttackEffects.AttackType.Melee;
        if (attackType is AttackEffects.AttackType.Shoot or AttackEffects.AttackType.Throw && hideableRangeAttackProjectile != null)
            hideableRangeAttackProjectile.Active = false;
    }

    public void OnAttackAnimationEnd()
    {
        // The sound of a blow is played when it lands.
        if (strikes) MakeSound("crew_strike");
        // Done after each kind of attack, so the projectile is back in the hand even if it was not
        // hidden.
        if (hideableRangeAttackProjectile != null) hideableRangeAttackProjectile.Active = true;
    }

    public void MakeSound(string sound) => audioPlayer.Play(sound, Object.WorldPosition);

    // ---- looks

    public void ChangeClothColor(bool isAlly)
    {
        foreach (var cloth in clothRenderers) cloth.Colour = isAlly ? allyMaterial : enemyMaterial;
        CrewEffects?.CollectHitMaterials();
    }

    void OnClipEnded()
    {
        if (modelAnimator.Current?.State == nameof(CrewAnimationState.IdleSpecial)) OnIdleSpecialEnds();
    }

    public void OnIdleSpecialEnds()
    {
        // The special idle does not change crewState, so the sailor's real state is fetched again.
        // Without a sailor, the figure simply stands.
        ChangeState(crew?.State ?? CrewState.Standing, 0, false);
        ResetIdleSpecialTimer();
    }

    public void ResetIdleSpecialTimer() => idleSpecialTimer = World.Random.Effects.Range(idleSpecialDelay.X, idleSpecialDelay.Y);

    protected override void OnFrame(float seconds)
    {
        Room?.Take(seconds);
        FacePlayer(seconds);
        // Follows the figure each frame, after Room has had its turn, since the figure stands
        // beside the node's centre.
        if (Room != null && shadow != null) shadow.Position = normalModel.Position;
        // The check for a positive timer lets the animation start once; it is armed again only
        // when the clip has ended. With the default delay that is 5 to 12 seconds later.
        if (useSpecialIdle && !InBattle && idleSpecialTimer > 0 && (idleSpecialTimer -= seconds) <= 0)
            SetAnimationState(CrewAnimationState.IdleSpecial);
        // Hides the broken figure once, when the time set by SetModelBroken runs out. The
        // countdown proceeds only while the sailor is destroyed.
        if (crew is { IsDestroyed: true } && disappearTimer > 0 && (disappearTimer -= seconds) <= 0 && brokenModel != null)
            brokenModel.Active = false;
    }

    /// <summary>After the battle, sailors turn to the camera, so that one can see them cheer or give up.</summary>
    void FacePlayer(float seconds)
    {
        if (crewState is not (CrewState.Win or CrewState.Surrender) || !CameraManager.DoesInstanceExist()) return;
        // The opposite of the camera's view direction points at the viewer. Setting Y to 0 keeps
        // the figure upright when the camera looks down.
        var view = CameraManager.Instance.cam.Object.Forward;
        // Turns by a share of the remaining angle: a frame of 0.02 seconds gives 0.02 × 5 = 0.1.
        // The clamp stops a frame longer than 0.2 seconds from turning past the goal.
        normalModel.WorldRotation =
            Quaternion.Slerp(normalModel.WorldRotation, Turning.Along(-view with { Y = 0 }), Math.Clamp(seconds * TurnSpeed, 0, 1));
    }

    // ---- overboard

    protected override void OnItemDestroyed() => EnableDeathState();

    public void EnableDeathState(ForceParameters? forceParameters = null)
    {
        // Icons are removed separately, as SetModelBroken deals only with the figure, its shadow
        // and the tools.
        RemoveAllStateIcons();
        SetModelBroken(true);
    }

    public override void SetModelBroken(bool value)
    {
        base.SetModelBroken(value);
        if (value) disappearTimer = GameParameters.deadCrewDisappearTime;
        if (shadow != null) shadow.Active = !value;
        // Tools are only hidden here. When the figure is made whole again the shadow returns, but
        // hammer and pail wait for the next change of state.
        if (value && repairHammer != null) repairHammer.Active = false;
        if (value && pail != null) pail.Active = false;
    }
}
