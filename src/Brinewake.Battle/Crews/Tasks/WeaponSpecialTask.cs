/*
 * Sends a sailor to a special node, as long as its first weapon exists and can be used. Start
 * moves his model onto the gun, and Stop moves it back to the node's anchor.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class WeaponSpecialTask(WeaponSpecialTaskTemplate template, Crew crew) : AbstractMovingCrewTask(template, crew)
{
    public WeaponSpecialNode SpecialNode => template.specialNode;
    public override GraphNode TargetNode => SpecialNode.node;
    public override bool CanBeExecuted() => SpecialNode.GetFirstWeapon() is { } weaponNode && weaponNode.weapon.CanBeUsed() && base.CanBeExecuted();

    /// <summary>The sailor is attached to the gun's model, so that he turns with it.</summary>
    public override void Start()
    {
        base.Start();
        if (SpecialNode.GetSpecialNodeObject() is { } place) Node.ModelObject?.MoveTo(place, keepPlace: true);
    }

    public override void Stop()
    {
        // A sailor who never started or is elsewhere keeps his place.
        if (Started && TargetNodeReached()) Node.ModelObject?.MoveTo(TargetNode.Anchor, keepPlace: true);
    }
}
