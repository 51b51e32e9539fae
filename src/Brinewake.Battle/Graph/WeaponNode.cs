namespace Brinewake.Battle.Graph;

public sealed class WeaponNode(Weapon weapon, GraphNode currentNode, BattleGraph graph) : AbstractItemNode(weapon, currentNode, graph)
{
    public readonly Weapon weapon = weapon;
    public WeaponState state;
    /// <summary>Where it is served; none once it is destroyed.</summary>
    public readonly List<WeaponSpecialNode> places = [];
    public override AbstractEquipment Item => weapon;

    public void ChangeState(WeaponState state)
    {
        if (this.state == state) return;
        this.state = state;
        BattleEventManager.SendEvent(BattleEvents.WeaponStateChanged, new WeaponStateChangedData(weapon, state));
    }

    /// <summary>How many of the weapon's serving places are being worked at.</summary>
    public void CalcCrewUsage(out int active, out int total)
    {
        (active, total) = (0, places.Count);
        foreach (var place in places)
            if (place.crewNode?.crew.currentTask is WeaponSpecialTask task && task.SpecialNode == place) active++;
    }
}
