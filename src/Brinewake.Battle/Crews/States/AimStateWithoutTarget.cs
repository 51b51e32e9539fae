/*
 * Turns the sailor to random enemies while the aim time runs and picks the real target shortly
 * before its end. Until then ChangeTarget replaces the random enemy whenever his timer runs out.
 * In the last tacts it clears him and lets SetFinalTarget fill the target list. Update turns to
 * whichever of the two is current, and shoots when both time and animation are done.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>Aims at random enemy sailors and chooses the real target only at the end.</summary>
public sealed class AimStateWithoutTarget : AbstractAimState
{
    /// <summary>
    /// At 0.02 seconds a tact, the random target changes every 0.4 seconds and the final choice
    /// falls in the last 0.2.
    /// </summary>
    const float randomTargetChangeTimeInTacts = 20, tactsLeftForFinalStage = 10;
    float changeRandomTargetTimer;
    bool finalTargetStage;
    CrewNode? randomTarget, lookAtTarget;

    public override CrewState Type => CrewState.AimWithoutTarget;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        aimTimer = crew.GetAimTime();
        SetRandomTarget();
        BeginAiming(crew);
    }

    void SetRandomTarget()
    {
        randomTarget = Utils.Random(Graph.crewNodes.FindAll(node => node.isPlayer != crewNode.isPlayer));
        changeRandomTargetTimer = randomTargetChangeTimeInTacts;
    }

    void SetFinalTarget(Crew crew)
    {
        targets = Graph.GetFilteredItems(!crewNode.isPlayer, crew.CanBeRangeAttackTarget);
        if (targets.Count > 0) Utils.OrderTargetsByWeight(crewNode, targets);
        // Snipers aim only at people.
        lookAtTarget = targets.OfType<CrewNode>().FirstOrDefault();
        if (lookAtTarget == null) return;
        // The chosen sailor moves to the front, and the other targets keep their order behind him.
        targets.Remove(lookAtTarget);
        targets.Insert(0, lookAtTarget);
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (!finalTargetStage && randomTarget == null) SetRandomTarget();
        if (!CanAim(crew) || (randomTarget ?? lookAtTarget) == null) return new IdleState();
        aimTimer -= deltaTime / Tact;
        changeRandomTargetTimer -= deltaTime / Tact;
        if (!finalTargetStage && !ChangeTarget(crew)) return new IdleState();
        RotateTo((finalTargetStage ? lookAtTarget : randomTarget)!, deltaTime);
        return aimAnimationDone && aimTimer <= 0 ? crew.GetRangeAttackState(targets) : null;
    }

    bool ChangeTarget(Crew crew)
    {
        if (aimTimer < tactsLeftForFinalStage)
        {
            randomTarget = null;
            SetFinalTarget(crew);
            // This assigns and returns at once: without a sailor to aim at, the stage is not
            // reached and Update goes idle.
            return finalTargetStage = lookAtTarget != null;
        }
        if (changeRandomTargetTimer <= 0) SetRandomTarget();
        return randomTarget != null;
    }
}
