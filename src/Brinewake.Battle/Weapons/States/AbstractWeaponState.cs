/*
 * Holds what the weapon states share: the weapon, its node and the turning of the gun. OnEnter
 * sets the weapon and node, so Graph and the helpers work only after it, and overrides must call
 * it first. Update returns null to stay in the state, or the state that follows.
 */
namespace Brinewake.Battle.Weapons.States;

public abstract class AbstractWeaponState : IItemState<Weapon>
{
    protected Weapon weapon = null!;
    protected WeaponNode weaponNode = null!;
    protected BattleGraph Graph => weaponNode.graph;

    public virtual void OnEnter(Weapon weapon) => (this.weapon, weaponNode) = (weapon, (WeaponNode)weapon.GraphNode);
    public virtual void OnExit(Weapon weapon) { }
    public abstract AbstractWeaponState? Update(Weapon weapon, float deltaTime);
    IItemState<Weapon>? IItemState<Weapon>.Update(Weapon weapon, float deltaTime) => Update(weapon, deltaTime);

    protected SceneObject? TurningPart => weapon.model.Exists() ? weapon.model.ObjectForRotation : null;

    /// <summary>Turns the gun about its own vertical axis. Returns true once it points at the target.</summary>
    protected bool RotateToPosition(Vector3 target, float deltaTime)
    {
        if (TurningPart is not { } part) return true;
        var up = part.Up;
        // The two cross products drop the height: with up (0, 1, 0) and an offset of (3, 5, 4),
        // right is (4, 0, -3) and the goal direction (3, 0, 4). A target on the axis itself gives
        // no direction and counts as aimed at.
        var right = Vector3.Cross(up, target - part.WorldPosition);
        if (right.LengthSquared() < 1e-10f) return true;
        var goal = Turning.Along(Vector3.Cross(right, up), up);
        var now = Turning.Towards(part.WorldRotation, goal, weapon.RotationSpeed * deltaTime);
        part.WorldRotation = now;
        // A quaternion and its negative are the same rotation, hence Abs. The tolerance allows
        // about half a degree.
        return 1 - MathF.Abs(Quaternion.Dot(goal, now)) <= 1e-5f;
    }
}
