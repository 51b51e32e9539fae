namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class ShieldRebuildTaskTemplate(DirectArmorNode shieldNode) : AbstractCrewTaskTemplate
{
    public readonly DirectArmorNode shieldNode = shieldNode;

    public bool IsInProgress { get; set; }
    public override CrewTaskType Type => CrewTaskType.ShieldRebuild;
    public override bool ShouldBeRemoved() => !shieldNode.armor.IsDestroyed;
    public override AbstractCrewTask GenerateTask(Crew crew) => new ShieldRebuildTask(this, crew);
    public override bool IsSameOffer(AbstractCrewTaskTemplate other) => other is ShieldRebuildTaskTemplate its && its.shieldNode == shieldNode;
    public override float CalcWeight(Crew crew) => 1 / shieldNode.ChebyshevDistance(crew.CrewNode.CurrentNode);

    protected override bool ExecuteAdditionalCheck(Crew crew) =>
        crew.GetBattleAbility<ShieldRebuildAbility>() is { } ability && ability.CanBeAppliedTo(shieldNode)
        && (!IsInProgress || crew.currentTask?.Template == this);
}
