namespace Brinewake.Battle.Graph;

public sealed class WeaponNode(Weapon weapon, GraphNode currentNode, BattleGraph graph) : AbstractItemNode(weapon, currentNode, graph)
{
    public readonly Weapon weapon = weapon;
    public WeaponState state;
    /// <summary>The places where it is served; empty once the gun is destroyed.</summary>
    public readonly List<WeaponSpecialNode> places = [];
    public override AbstractEquipment Item => weapon;

    public void ChangeState(WeaponState state)
    {
        if (this.state == state) return;
        this.state = state;
        BattleEventManager.SendEvent(BattleEvents.WeaponStateChanged, new WeaponStateChangedData(weapon, state));
    }

    /// <summary>Counts the gun's places, and those where somebody works.</summary>
    public void CalcCrewUsage(out int active, out int total)
    {
        (active, total) = (0, places.Count);
        foreach (var place in places)
            if (place.crewNode?.crew.currentTask is WeaponSpecialTask task && task.SpecialNode == place) active++;
    }
}
