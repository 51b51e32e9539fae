/*
 * Adds to the weapon model a part for vertical rotation, separate from the inherited
 * objectForRotation.
 */
namespace Brinewake.Presentation.Items;

/// <summary>Shoots at shots in flight.</summary>
public sealed class AntiProjectileCannonBattleModel : WeaponBattleModel
{
    public required SceneObject objectToVerticalRotation;

    public SceneObject ObjectToVerticalRotation => objectToVerticalRotation;
}
