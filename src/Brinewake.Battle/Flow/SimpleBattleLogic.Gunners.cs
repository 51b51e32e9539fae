namespace Brinewake.Battle.Flow;

public sealed partial class SimpleBattleLogic
{
    readonly Dictionary<CrewNode, WeaponSpecialNode> crewSpecialSlotLinks = [];
    readonly HashSet<WeaponSpecialNode> taken = [];
    readonly Dictionary<(WeaponSpecialNode, CrewNode), bool> ways = [];
    readonly Dictionary<CrewNode, bool> busy = [];

    /// <summary>Assigns the best sailor to each place at the guns.</summary>
    public void UpdateSpecialNodesTarget()
    {
        ways.Clear();
        busy.Clear();
        crewSpecialSlotLinks.Clear();
        taken.Clear();
        foreach (var place in graph.weaponSpecialNodes)
            if (CanBeServed(place) && place.SelectedCrewIsGood()) Link(place.crewNode!, place);
            else place.crewNode = null;
        while (FillFreePlaces()) { }
        foreach (var (crewNode, place) in crewSpecialSlotLinks)
        {
            if (place.crewNode == crewNode) continue;
            place.crewNode = crewNode;
            taskList.AddCrewTask(place.OfferTo(crewNode));
        }
    }

    /// <summary>Whoever waited at a gun that is out of range, or useless while boarding, would be missing at the others.</summary>
    static bool CanBeServed(WeaponSpecialNode place) => place.GetFirstWeapon()?.weapon.CanBeUsed() == true;

    void Link(CrewNode crewNode, WeaponSpecialNode place)
    {
        if (crewSpecialSlotLinks.Remove(crewNode, out var old))
        {
            old.crewNode = null;
            taken.Remove(old);
        }
        crewSpecialSlotLinks[crewNode] = place;
        taken.Add(place);
    }

    /// <summary>A sailor who moves to a better place leaves a free one, so this is repeated until nobody moves.</summary>
    bool FillFreePlaces()
    {
        var changed = false;
        foreach (var place in graph.weaponSpecialNodes)
        {
            if (taken.Contains(place) || !CanBeServed(place) || BestCrewFor(place) is not { } best) continue;
            Link(best, place);
            changed = true;
        }
        return changed;
    }

    CrewNode? BestCrewFor(WeaponSpecialNode place)
    {
        CrewNode? best = null;
        var bestWeight = float.MinValue;
        foreach (var crewNode in graph.crewNodes)
        {
            if (!place.IsOpenTo(crewNode) || IsSettled(crewNode, place) || boardingStarted && crewNode.crew.PreferAttackToWeapons) continue;
            var weight = WeaponSpecialTaskTemplate.CalcWeight(place, crewNode);
            if (!BetterThanItsLink(place, crewNode, weight)) continue;
            var heavier = weight > bestWeight;
            var belongsHere = best is { LinkedItemNode: null } && crewNode.LinkedItemNode != null;
            if (!heavier && !belongsHere || !CanReach(place, crewNode) || !MayLeaveTaskFor(place, crewNode, weight)) continue;
            (best, bestWeight) = (crewNode, weight);
        }
        return best;
    }

    /// <summary>
    /// A sailor linked to a gun who has a place there only changes it for a more important one. Otherwise, if he began by aiming, nobody might load.
    /// </summary>
    bool IsSettled(CrewNode crewNode, WeaponSpecialNode place) =>
        crewNode.LinkedItemNode != null && crewSpecialSlotLinks.TryGetValue(crewNode, out var linked) && !place.BetterThan(linked);

    bool BetterThanItsLink(WeaponSpecialNode place, CrewNode crewNode, float weight) =>
        !crewSpecialSlotLinks.TryGetValue(crewNode, out var linked)
        || weight > WeaponSpecialTaskTemplate.CalcWeight(linked, crewNode) && !linked.BetterThan(place);

    bool MayLeaveTaskFor(WeaponSpecialNode place, CrewNode crewNode, float weight)
    {
        var crew = crewNode.crew;
        if (crew.currentTask is not { } task) return true;
        if (task.Type == CrewTaskType.FearAndHorror) return false;
        return crew.GetTaskPriority(task.Type) < crew.GetTaskPriority(CrewTaskType.WeaponSpecial) || task.CalcWeight() < weight
            || task is WeaponSpecialTask served && place.BetterThan(served.SpecialNode) || !IsBusy(crewNode, task);
    }

    /// <summary>Cached, because it searches the whole task list.</summary>
    bool IsBusy(CrewNode crewNode, AbstractCrewTask task)
    {
        if (busy.TryGetValue(crewNode, out var known)) return known;
        return busy[crewNode] = task.CanBeExecuted();
    }

    /// <summary>Needs a path search, so the result is cached for this step.</summary>
    bool CanReach(WeaponSpecialNode place, CrewNode crewNode)
    {
        if (ways.TryGetValue((place, crewNode), out var known)) return known;
        return ways[(place, crewNode)] = place.CanBeReachedBy(crewNode);
    }
}
