/*
 * Forces the range attack task on a sailor with a ranged attack and links his node to itself,
 * because Crew ranks a forced task first only while some node is linked. The force ends once he
 * attacks or dies, the link in MarkUsed.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>When boarding starts, the sailor first shoots once from where he stands.</summary>
public class ShootFirst(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public bool Used { get; private set; }
    protected override AbilityHooks Hooks => AbilityHooks.BoardingStarted | AbilityHooks.BattleEnded;
    protected override void OnInit() => Used = false;
    protected override void OnBattleEnded() => StopListening();

    protected override void OnBoardingStarted()
    {
        StopListening();
        if (!crew.HasRangeAttack) return;
        crew.SetForcedTaskType(CrewTaskType.RangeAttack);
        Node.SetLinkedItemNode(Node);
        crew.onStateChanged += OnStateChanged;
    }

    void OnStateChanged(Crew crew)
    {
        // Other states, such as moving or aiming, leave the force in place and the listener
        // attached.
        if (crew.CurrentStateType is not (CrewState.AttackRange or CrewState.Dead)) return;
        crew.onStateChanged -= OnStateChanged;
        crew.DisableForcedTaskType();
    }

    public virtual void MarkUsed()
    {
        Used = true;
        Node.SetLinkedItemNode(null);
    }

    public override string[] GetValuesForLocalization() => [];
}
