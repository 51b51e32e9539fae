/*
 * Holds the models, weapons and settings of a crew member in battle as plain data.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class CrewBattleModel : Component
{
    public required Model NormalModel, BrokenModel;
    public required SceneObject Shadow, RepairHammer;
    public required SceneObject[] Weapons;
    public RangeWeaponType RangeWeaponType = RangeWeaponType.Pistol;
    public MeleeWeaponType MeleeWeaponType;
    public Vector2 IdleSpecialDelay;
    /// <summary>
    /// Looked up anew at each read, on the object of NormalModel only.
    /// </summary>
    public Animator Animator => NormalModel.Object.Get<Animator>()!;
}
