/*
 * Hands out shields to sailors before boarding. UpdateDirectArmorTasks repeats ShareShields until
 * a pass takes no shield from another sailor. In a pass WantsCover picks the sailors,
 * FindShieldFor the shield, and CrewCanGoToArmor judges whether it may be taken from its holder.
 * The result is kept in shield.crewNode, and taskList gets the tasks to hide and shoot behind it.
 */
namespace Brinewake.Battle.Flow;

public sealed partial class SimpleBattleLogic
{
    /// <summary>Assigns shields to sailors before boarding. A sailor who loses his shield to another looks for a new one.</summary>
    public void UpdateDirectArmorTasks()
    {
        if (boardingStarted) return;
        while (ShareShields()) { }
    }

    bool ShareShields()
    {
        var displaced = false;
        foreach (var crewNode in graph.crewNodes)
        {
            if (!WantsCover(crewNode) || FindShieldFor(crewNode) is not { } shield || shield.crewNode == crewNode) continue;
            // A sailor passed earlier in this loop may have lost his shield, so another pass is
            // needed.
            displaced |= shield.crewNode != null;
            shield.crewNode = crewNode;
            taskList.AddCrewTask(new HideBehindShieldTaskTemplate(shield.armor, crewNode.crew));
            taskList.AddCrewTask(new ShootBehindShieldTaskTemplate(shield.armor, crewNode.crew));
        }
        return displaced;
    }

    static bool WantsCover(CrewNode crewNode)
    {
        var crew = crewNode.crew;
        if (crew.currentTask is AbstractArmorTask || crewNode.LinkedItemNode is not (null or DirectArmorNode)) return false;
        if (!TakesCover(crew)) return false;
        if (crew.currentTask is not { } task) return true;
        var priority = crew.GetTaskPriority(task.Type);
        // Reaching the value of one shield task is enough: with 5 for the current task, 7 for
        // hiding and 4 for shooting, 5 >= 4 lets him take cover.
        return priority >= crew.GetTaskPriority(CrewTaskType.HideBehindShield) || priority >= crew.GetTaskPriority(CrewTaskType.ShootBehindShield);
    }

    /// <summary>Some sailors only do so behind their own shield, and lose it when they are swapped or leave to board.</summary>
    static bool TakesCover(Crew crew) =>
        !crew.IsDestroyed && (crew.TaskAvailable(CrewTaskType.HideBehindShield) || crew.TaskAvailable(CrewTaskType.ShootBehindShield));

    DirectArmorNode? FindShieldFor(CrewNode crewNode)
    {
        if (crewNode.LinkedItemNode is DirectArmorNode own) return Reaches(crewNode, own) ? own : null;
        DirectArmorNode? nearest = null;
        var distance = 1_000_000f;
        foreach (var shield in graph.armorNodes)
        {
            if (shield.crewNode is { } owner && !TakesCover(owner.crew)) shield.crewNode = null;
            // A shield already his wins over a nearer one, which keeps sailors from switching.
            if (shield.crewNode == crewNode) return shield;
            var way = shield.taskNode.ManhattanDistance(crewNode.CurrentNode);
            if (way < distance && CrewCanGoToArmor(crewNode, shield)) (nearest, distance) = (shield, way);
        }
        return nearest;
    }

    bool CrewCanGoToArmor(CrewNode crewNode, DirectArmorNode shield)
    {
        if (crewNode.isPlayer != shield.isPlayer) return false;
        if (shield.crewNode is { } there)
        {
            if (there.CurrentNode == shield.taskNode.node || there.LinkedItemNode == shield) return false;
            // A holder busy with another shield gives this one up. One without such a task loses
            // it only to a strictly shorter way: 3 against 5 takes it, 5 against 5 does not.
            if (there.crew.currentTask is AbstractArmorTask task ? task.Shield == shield.armor
                : shield.taskNode.ManhattanDistance(crewNode.CurrentNode) >= shield.taskNode.ManhattanDistance(there.CurrentNode))
                return false;
        }
        return Reaches(crewNode, shield);
    }

    /// <summary>
    /// A sailor already standing there needs no path.
    /// </summary>
    bool Reaches(CrewNode crewNode, DirectArmorNode shield) =>
        shield.taskNode.node is { } cover
        && (crewNode.CurrentNode == cover || graph.NodeReachable(crewNode.CurrentNode, cover, false, crewNode.isPlayer));
}
