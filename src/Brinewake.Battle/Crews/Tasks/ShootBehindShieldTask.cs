/*
 * Adds to the armor task the condition that the sailor can shoot.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class ShootBehindShieldTask(ShootBehindShieldTaskTemplate template, Crew crew) : AbstractArmorTask(template, crew)
{
    public override bool CanBeExecuted() => Crew.CanShoot() && base.CanBeExecuted();
}
