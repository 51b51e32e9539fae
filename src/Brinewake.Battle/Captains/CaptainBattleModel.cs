namespace Brinewake.Battle.Captains;

/// <summary>The captain's model at the wheel: he turns it with the ship, announces tactics and reacts to victory and defeat.</summary>
public sealed class CaptainBattleModel : Component
{
    public enum CaptainAnimationState { Idle, WheelToLeft, WheelToRight, Win, Surrender }

    const string CommandNearDistance = "battle_captain_near_distance_command", CommandFarDistance = "battle_captain_far_distance_command",
        CommandBoarding = "battle_captain_boarding_command", CommandStorm = "battle_captain_fort_command";
    /// <summary>Names of the gesture, and of the last pose.</summary>
    const string Command = "Command", Salute = "Salute";
    const float FastestWheel = 1.25f, IdleWait = 0.8f;
    /// <summary>Longer than boarders are in the air.</summary>
    const float CrossingSeconds = 2;

    public required Animator wheelAnimator, modelAnimator;
    public required SceneObject model;
    public Model[] renderers = [];
    public Colour allyMaterial, enemyMaterial;
    public float changeTacticAnimationLength = 1;
    public float idleValue = 0.3f;

    /// <summary>Called when a change of tactics has been announced; only then does the ship react.</summary>
    public Action? onChangeTacticCommandExecuted;
    bool isPlayer, isRotate, isSinking;
    double? calledForDefenceAt;
    CaptainAnimationState animationState;
    float speed, idleTimer, animatorSpeed = 0.6f;
    IAudioService? audioPlayer;
    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    public string TemplateId { get; set; } = "";
    /// <summary>The captain himself, if he fights among the crew. A sailor then steers, and speaks only if the captain has fallen.</summary>
    public Crew? Unit { get; set; }

    protected override void OnCreated()
    {
        this.Listen(BattleEvents.CrewStateChanged, OnCrewStateChanged);
        this.Listen(BattleEvents.BoardingStarted, OnBoardingStarted);
        this.Listen(BattleEvents.BattleEnded, OnBattleEnded);
        this.Listen(BattleEvents.ShipChangeTactics, OnShipChangeTactics);
        SetAnimatorState(CaptainAnimationState.Idle);
    }

    void SetAnimatorState(CaptainAnimationState state)
    {
        animationState = state;
        wheelAnimator.Show(state.ToString());
        modelAnimator.Show(state.ToString());
    }

    /// <summary>The wheel follows the ship's rotation and stops only after a quiet while.</summary>
    public void SetAnimatorSpeed(float value)
    {
        speed = Math.Clamp(value, -FastestWheel, FastestWheel);
        if (MathF.Abs(speed) > idleValue) (idleTimer, isRotate) = (0, true);
        else if ((idleTimer += World.StepSeconds) > IdleWait) (idleTimer, isRotate) = (0, false);
        UpdateAnimators();
    }

    void UpdateAnimators()
    {
        if (isSinking) return;
        var turnsLeft = isRotate && speed < -idleValue && animationState != CaptainAnimationState.WheelToLeft;
        var turnsRight = isRotate && speed > idleValue && animationState != CaptainAnimationState.WheelToRight;
        if (animationState != CaptainAnimationState.Idle && !isRotate)
        {
            SetAnimatorState(CaptainAnimationState.Idle);
            animatorSpeed = 0.6f;
        }
        else if (turnsLeft || turnsRight)
        {
            SetAnimatorState(turnsLeft ? CaptainAnimationState.WheelToLeft : CaptainAnimationState.WheelToRight);
            animatorSpeed = MathF.Abs(speed) + 0.35f;
        }
        wheelAnimator.Speed = modelAnimator.Speed = animatorSpeed;
    }

    void OnBattleEnded(object? result)
    {
        isRotate = false;
        if (result is not bool playerWon)
        {
            UpdateAnimators();
            return;
        }
        if (playerWon == isPlayer) SetAnimatorState(CaptainAnimationState.Win);
        else if (!isSinking) SetAnimatorState(CaptainAnimationState.Surrender);
        wheelAnimator.Speed = 0;
    }

    public void Announce(BattleDistance distance) => Say(distance == BattleDistance.High ? CommandFarDistance : CommandNearDistance);

    /// <summary>A fort does not sink. It falls with its crew.</summary>
    public void CallToStorm() => Say(CommandStorm);

    /// <summary>
    /// The first boarders come over on ropes, many seconds before the hulls touch. If they meet others on their way, only one captain calls.
    /// </summary>
    void OnCrewStateChanged(object? data)
    {
        if (data is CrewStateChangedData { state: CrewState.Jump } change && change.equipment.CrewNode.isPlayer != isPlayer) CallForDefence();
    }

    void OnBoardingStarted(object? _)
    {
        if (!isPlayer) CallForDefence();
    }

    void CallForDefence()
    {
        if (calledForDefenceAt != null || BattleLogic.Instance.Rules is not { } rules) return;
        // One call is enough for both sides while they fight. Skeletons that guns have shot aboard cause none.
        if (rules.OpponentOf(isPlayer).shipObject?.Captain is { calledForDefenceAt: { } call }
            && (rules.graph.HasBoarders || World.StepTime - call < CrossingSeconds))
            return;
        calledForDefenceAt = World.StepTime;
        Say(CommandBoarding);
    }

    /// <summary>The arm is raised with the words, and his voice is heard.</summary>
    void Say(string command)
    {
        var (speaker, figure) = Unit is { IsDestroyed: false, model: { } captain } ? (captain.Object, captain.modelAnimator) : (Object, modelAnimator);
        if (AbstractBattleUI.DoesInstanceExist()) AbstractBattleUI.Instance.ShowCaptainMessage(command, isPlayer, speaker);
        figure.Object.Get<ClipTracks>()?.Gesture(Command);
        audioPlayer?.Play("captain_order", speaker.WorldPosition);
    }

    void OnShipChangeTactics(object? data)
    {
        if (data is not ShipMoveData { favoriteDistance: BattleDistance.Low or BattleDistance.High } change || change.isPlayer != isPlayer) return;
        Announce(change.favoriteDistance);
        Run(ExecuteCommand(), Clock.Step);
    }

    IEnumerator<Wait> ExecuteCommand()
    {
        yield return Wait.Seconds(changeTacticAnimationLength);
        onChangeTacticCommandExecuted?.Invoke();
    }

    public void ShowCaptainModel(bool value) => model.Active = value;

    public void UpdateClothColor(bool isAlly)
    {
        isPlayer = isAlly;
        foreach (var cloth in renderers) cloth.Colour = isAlly ? allyMaterial : enemyMaterial;
    }

    /// <summary>He lets go of the wheel and goes down with his ship, upright and saluting.</summary>
    public void EnableDeathState(ForceParameters? forceParameters = null)
    {
        isSinking = true;
        wheelAnimator.Enabled = false;
        modelAnimator.Speed = 1;
        modelAnimator.Show(Salute);
    }
}
