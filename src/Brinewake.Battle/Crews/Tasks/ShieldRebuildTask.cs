/*
 * Sends a sailor to the place the template finds and counts down the ability's RebuildDuration in
 * Execute, then rebuilds the shield. The template's IsInProgress is set on construction and
 * cleared by Stop.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class ShieldRebuildTask : AbstractMovingCrewTask
{
    readonly ShieldRebuildTaskTemplate template;
    readonly ShieldRebuildAbility ability;
    float timer;

    public ShieldRebuildTask(ShieldRebuildTaskTemplate template, Crew crew) : base(template, crew)
    {
        this.template = template;
        template.IsInProgress = true;
        TargetNode = template.FindPlace(Node);
        ability = crew.GetBattleAbility<ShieldRebuildAbility>()!;
        timer = ability.RebuildDuration;
        Start();
    }

    public override GraphNode? TargetNode { get; }
    public bool IsCompleted => !template.shieldNode.armor.IsDestroyed;
    public override bool CanBeExecuted() => TargetNode != null && !IsCompleted && base.CanBeExecuted();
    public override void Stop() => template.IsInProgress = false;

    public void Execute(float deltaTime)
    {
        if (IsCompleted) return;
        timer -= deltaTime;
        // With a duration of 3 and steps of 0.5 seconds, the sixth call rebuilds.
        if (timer <= 0) ability.RebuildShield(template.shieldNode);
    }
}
