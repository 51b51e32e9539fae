namespace Brinewake.Battle.Graph;

/// <summary>A place where a sailor aims or reloads a gun. Neighbouring guns can share one.</summary>
public sealed class WeaponSpecialNode(GraphNode node, GraphNode? equipSlotNode, ItemParam param, Vector2 nodeCoords, bool isPlayer)
{
    /// <summary>Large enough for the sailor's skill to outweigh any distance on the deck.</summary>
    const float SkillWeight = 200;

    public readonly record struct WeaponInfo(WeaponNode weaponNode, int specialNodeIndex);

    public readonly GraphNode node = node;
    public readonly GraphNode? equipSlotNode = equipSlotNode;
    public readonly ItemParam param = param;
    public readonly Vector2 nodeCoords = nodeCoords;
    public readonly bool isPlayer = isPlayer;
    public readonly List<WeaponInfo> weaponNodes = [], destroyedWeaponNodes = [];
    /// <summary>The sailor assigned to this place.</summary>
    public CrewNode? crewNode;
    WeaponSpecialTaskTemplate? lastOffer;

    /// <summary>Reuses the last offer, since the same sailor is often chosen in every step.</summary>
    public WeaponSpecialTaskTemplate OfferTo(CrewNode chosen) => lastOffer?.crewNode == chosen ? lastOffer : lastOffer = new(this, chosen);

    public void AddWeapon(WeaponNode weaponNode, int specialNodeIndex) => weaponNodes.Add(new(weaponNode, specialNodeIndex));

    public bool WeaponContains(WeaponNode? weaponNode) => IndexOf(weaponNodes, weaponNode) >= 0;
    public bool ContainsDestroyedWeapon(WeaponNode? weaponNode) => IndexOf(destroyedWeaponNodes, weaponNode) >= 0;

    static int IndexOf(List<WeaponInfo> weapons, WeaponNode? weaponNode)
    {
        if (weaponNode != null)
            for (var i = 0; i < weapons.Count; i++)
                if (weapons[i].weaponNode == weaponNode) return i;
        return -1;
    }

    public void MoveWeaponToDestroyed(WeaponNode weaponNode)
    {
        var index = IndexOf(weaponNodes, weaponNode);
        if (index < 0) return;
        destroyedWeaponNodes.Add(weaponNodes[index]);
        weaponNodes.RemoveAt(index);
    }

    public bool AllWeaponsDestroyed() => weaponNodes.Count == 0;
    public WeaponNode? GetFirstWeapon() => weaponNodes.Count > 0 ? weaponNodes[0].weaponNode : null;
    public WeaponInfo? GetFirstWeaponInfo() => weaponNodes.Count > 0 ? weaponNodes[0] : null;

    public float GetCrewWeight(CrewNode crewNode)
    {
        var skill = param == ItemParam.Reload ? crewNode.crew.AvgWeaponReloadPerTact : crewNode.crew.AccuracyBonus;
        return SkillWeight * skill - crewNode.CurrentNode.ManhattanDistance(node);
    }

    public bool SailorIsReady() =>
        crewNode is { crew: { currentTask: WeaponSpecialTask, IsDestroyed: false, IsMoving: false } crew } && crewNode.CurrentNode == node
        && crew.CurrentStateType != CrewState.Stun;

    public bool AffectsWeapon() => !AllWeaponsDestroyed() && SailorIsReady();

    /// <summary>A sailor who is only pausing keeps the place. Otherwise two sailors would take it from each other for ever.</summary>
    public bool SelectedCrewIsGood()
    {
        if (crewNode is not { crew: { IsDestroyed: false } crew }) return false;
        return (WeaponContains(crewNode.LinkedItemNode as WeaponNode) || crew.currentTask == null
            || crew.currentTask is WeaponSpecialTask task && task.SpecialNode == this)
            && (crewNode.CurrentNode == node || CanBeReachedBy(crewNode));
    }

    /// <summary>A cheap check that rules out most sailors before their weight is calculated.</summary>
    public bool IsOpenTo(CrewNode crewNode) =>
        crewNode.isPlayer == isPlayer && crewNode.crew.CanReloadCannons
        && (crewNode.LinkedItemNode == null || WeaponContains(crewNode.LinkedItemNode as WeaponNode));

    public bool CanBeReachedBy(CrewNode crewNode) => crewNode.graph.NodeReachable(crewNode.CurrentNode, node, false, crewNode.isPlayer);

    /// <summary>A gun's first places matter most. If two places share several guns, none of these may be served worse.</summary>
    public bool BetterThan(WeaponSpecialNode other)
    {
        var better = false;
        foreach (var own in weaponNodes)
        {
            if (IndexOf(other.weaponNodes, own.weaponNode) is not (>= 0 and var shared)) continue;
            if (own.specialNodeIndex > other.weaponNodes[shared].specialNodeIndex) return false;
            better |= own.specialNodeIndex < other.weaponNodes[shared].specialNodeIndex;
        }
        return better;
    }

    public Vector3 CalcPosition() => GetSpecialNodeObject()?.WorldPosition ?? node.Position;

    public SceneObject? GetSpecialNodeObject() =>
        GetFirstWeaponInfo() is { } info && info.weaponNode.weapon.Model is WeaponBattleModel model && model.Exists()
            ? model.GetSpecialNode(info.specialNodeIndex) : null;
}
