namespace Brinewake.Battle.Crews.Models;

/// <summary>Receives the events of a sailor's animations and reports them to the battle: a blow lands, a shot is fired, an aim is taken.</summary>
public sealed class AnimationEvents : Component
{
    const string ATTACK_MELEE = "melee", ATTACK_RANGE = "range", ATTACK_THROW = "throw";

    /// <summary>The water thrown from a pail.</summary>
    public Effect? water;
    readonly Dictionary<Clip, float> attackClips = [];
    float jumpClipLength = -1;
    Animator animator = null!;

    public Crew? Crew { get; private set; }
    /// <summary>The animation for abilities also contains the events of a shot. They only count if the ability is an attack.</summary>
    bool IsAttacking => Crew?.CurrentStateType is CrewState.AttackMelee or CrewState.AttackRange;

    public void Init(Crew crew)
    {
        Crew = crew;
        animator = Object.Get<Animator>()!;
        attackClips.Clear();
        foreach (var clip in animator.Clips)
            if (clip.Span(nameof(OnStartAttack), nameof(OnEndAttack)) is > 0 and var attack) attackClips[clip] = attack;
            else if (jumpClipLength < 0 && clip.Span(nameof(OnJumpBegin), nameof(OnJumpEnd)) is > 0 and var jump) jumpClipLength = jump;
    }

    public void OnStartAttack(string animationTypeName)
    {
        if (Crew == null || !IsAttacking) return;
        var type = animationTypeName.ToLowerInvariant() switch
        {
            ATTACK_MELEE => AttackEffects.AttackType.Melee,
            ATTACK_RANGE => AttackEffects.AttackType.Shoot,
            ATTACK_THROW => AttackEffects.AttackType.Throw,
            _ => AttackEffects.AttackType.Null,
        };
        Crew.AttackAnimate(type);
        (Crew.Model as CrewBattleModel)?.OnAttackAnimationStart(type);
        // A blow lasts as long as the rules say, whatever the length of its animation. If they give it no time, the animation decides.
        animator.Speed = type == AttackEffects.AttackType.Melee && Crew.MeleeTime is > 0 and var steps
            && animator.Current is { } clip && attackClips.TryGetValue(clip, out var length) ? length / (steps * World.StepSeconds) : 1;
    }

    public void OnEndAttack()
    {
        if (Crew == null) return;
        animator.Speed = 1;
        if (!IsAttacking) return;
        Crew.OnAttackAnimated();
        (Crew.Model as CrewBattleModel)?.OnAttackAnimationEnd();
    }

    public void OnAimed() => Crew?.OnAimAnimated();

    public void OnHammer() => (Crew?.Model as CrewBattleModel)?.MakeSound("crew_hammer");

    public void OnDouse()
    {
        water?.Play();
        (Crew?.Model as CrewBattleModel)?.MakeSound("crew_douse");
    }

    public void OnJumpBegin()
    {
        if (Crew != null) animator.Speed = jumpClipLength * Crew.GraphMovementSpeed;
    }

    public void OnJumpEnd()
    {
        if (Crew != null) animator.Speed = 1;
    }
}
