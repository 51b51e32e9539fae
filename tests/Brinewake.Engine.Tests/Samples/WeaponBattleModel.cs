/*
 * Carries a weapon's rotation settings and shoot points as data.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class WeaponBattleModel : Component
{
    public float RotationSpeed;
    public required SceneObject ObjectToRotation;
    public required SceneObject[] ShootPoints;
}
